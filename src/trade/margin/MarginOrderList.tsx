/*
 * Lists the pending orders of the current trade mode as cards. `useOrder` holds the engine's order
 * store while the list is on screen, and `TradeList` draws a row from that store for each uid. A
 * row can cancel its order or select it for the detail page.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useWhileShown } from '@/components/useWhileShown'
import { figure } from '@/core/numbers/figure'
import type { Order } from '@/models/margin/trades'
import { TradeList } from '../shared/cards/TradeList'
import { useTradeMode } from '../shared/TradeMode'
import { priceText, productName } from './marginTexts'
import { rowMargin } from './rowTexts'
import { TradeCard } from './TradeCard'
import { useTradeExit } from './useTradeExit'

function useItem(item: Order) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { SheetPosition } = useTradeMode()
  const { cancel } = useTradeExit('row')
  // The current price is given as a function, so it is read when the cell calls it and not while
  // the row builds its cells. A pending order shows dashes for TP/SL.
  const cells = [
    { label: t('orderAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('orderMarginLabel', { coin: item.currency }), value: rowMargin(item.margin) },
    { label: t('orderOrderCurrentPrice'), value: [figure(item.price), () => priceText(item.currentPrice)] },
    { label: t('orderTPSL'), value: ['--', '--'] },
  ]
  return {
    cells,
    remove: { label: t('orderDetail.btns.cancelOrder'), onPress: () => cancel(item) },
    // Fills the selection that `MarginDetailSwitch` reads on the orders tab.
    handleDetail: () => SheetPosition.setOrdersOrder(item),
  }
}

const MarginOrderItem = observer(({ item }: { item: Order }) => {
  const { cells, remove, handleDetail } = useItem(item)
  return <TradeCard trade={item} cells={cells} remove={remove} onDetail={handleDetail} />
})

/** The pending orders, kept fresh while their list is shown. */
function useOrder() {
  const { order } = useTradeMode().engine
  useWhileShown(() => order.hold())
  return order
}

/** The limit orders that wait for their price. */
export function MarginOrderList() {
  const orders = useOrder()
  return <TradeList store={orders} Row={MarginOrderItem} keyOf={({ uid }) => uid} empty="noOrder" />
}
