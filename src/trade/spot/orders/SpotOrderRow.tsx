/*
 * Draws one open order as a card whose remove button cancels it and whose detail action hands the
 * order to `SheetPosition`. `isSameOrder` decides whether new props are worth a render.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { SheetPosition, type SpotOpenOrder } from '../../sheet/stores/SheetPosition'
import { isSameOrder } from '../isSameOrder'
import { OrderCard } from '../OrderCard'
import { cancelOrder } from './cancelOrder'

export const SpotOrderRow = memo(({ item }: { item: SpotOpenOrder }) => {
  const { t } = useTranslation()
  const handleDelete = () => {
    // Records the order first, because `cancelOrder` may open a dialog or send straight away.
    SheetPosition.setPositionPopUpOrder(item)
    cancelOrder(item, t)
  }
  return (
    <OrderCard
      order={item}
      list="order"
      avgFilledPrice={figure(item.opPrice)}
      remove={{ label: t('tradeSheet.spot.orderDetail.btns.cancelOrder'), onPress: handleDelete }}
      onDetail={() => SheetPosition.setSpotOrdersOrder(item)}
    />
  )
}, isSameOrder)
