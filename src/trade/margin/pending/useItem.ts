/*
 * Turns a pending order into the contents of its card: labelled cells, a button that cancels the
 * order, and a handler that opens it. Cancelling goes through `useTradeExit`.
 */
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Order } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { priceText, productName } from '../marginTexts'
import { rowMargin } from '../rowTexts'
import { useTradeExit } from '../useTradeExit'

export function useItem(item: Order) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { SheetPosition } = useTradeMode()
  const { cancel } = useTradeExit('row')
  // Only the current price is a function, because it alone moves with the quotes; the order's own
  // price is fixed text.
  const cells = [
    { label: t('orderAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('orderMarginLabel', { coin: item.currency }), value: rowMargin(item.margin) },
    { label: t('orderOrderCurrentPrice'), value: [figure(item.price), () => priceText(item.currentPrice)] },
    { label: t('orderTPSL'), value: ['--', '--'] },
  ]
  return {
    cells,
    remove: { label: t('orderDetail.btns.cancelOrder'), onPress: () => cancel(item) },
    handleDetail: () => SheetPosition.setOrdersOrder(item),
  }
}
