/*
 * Lists the user's open orders, each as a card that can be cancelled or opened in detail.
 * `useOrder` takes the orders and their loading state from the spot store and keeps quotes coming
 * while the list is shown. Cancelling and opening go through `SheetPosition`, which holds the
 * order concerned.
 */
import { observer } from 'mobx-react-lite'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { TradeList } from '../../shared/cards/TradeList'
import { SheetPosition, type SpotOpenOrder } from '../../sheet/stores/SheetPosition'
import { isSameOrder } from '../isSameOrder'
import { OrderCard } from '../OrderCard'
import { useQuoteRows } from '../useQuoteRows'
import { cancelOrder } from './cancelOrder'

/**
 * `isSameOrder` replaces the usual comparison of props, so a row renders again only if that
 * function finds a difference or something the row itself subscribes to changes.
 */
const SpotOrderRow = memo(({ item }: { item: SpotOpenOrder }) => {
  const { t } = useTranslation()
  const handleDelete = () => {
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

/** The open orders as a list shows them, with their pairs' quotes. */
function useOrder() {
  const { order } = Core.Launcher.spot
  const { data, isLoaded, hasFailed } = order
  useQuoteRows('spot_order')
  return { list: data, isLoaded, hasFailed, refresh: () => order.load() }
}

/** The open orders. The panel keeps them fresh. */
export const SpotOrderList = observer(() => {
  // Reads the store during this observer's render, so a change of the orders or their loading
  // state renders the list again.
  const store = useOrder()
  return <TradeList store={store} Row={SpotOrderRow} keyOf={({ id }) => String(id)} empty="noOrder" />
})
