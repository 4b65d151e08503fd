/*
 * Draws one past order as a card and makes it the chosen order when its details are asked for. The
 * memo skips the re-render when only the market price of the record has changed.
 */
import { memo } from 'react'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { SheetPosition, type SpotPastOrder } from '../../sheet/stores/SheetPosition'
import { isSameOrder } from '../isSameOrder'
import { OrderCard } from '../OrderCard'

export const SpotOrderHistoryRow = memo(({ item }: { item: SpotPastOrder }) => {
  const digits = Core.Launcher.spot.trade.store[item.code ?? '']?.priceDigit ?? 0
  return (
    <OrderCard
      order={item}
      list="history"
      avgFilledPrice={figure(item.opPrice, { digits, missing: 0 })}
      onDetail={() => SheetPosition.setSpotHistoryOrder(item)}
    />
  )
}, isSameOrder)
