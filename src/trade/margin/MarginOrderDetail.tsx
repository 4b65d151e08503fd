/*
 * Shows one pending order in a detail sheet, with a button that cancels it. The page watches the
 * engine's list of orders while it is mounted and closes itself when the order drops out of it,
 * whether it was filled or cancelled.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { TimeZone } from '@/core/time/TimeZone'
import type { Order } from '@/models/margin/trades'
import { useTradeMode } from '../shared/TradeMode'
import { DetailSheet } from '../sheet/detail/DetailSheet'
import { feeText, notionalOf, priceText, productName, termsText, tradeTitle, usdtText } from './marginTexts'
import { useTradeExit } from './useTradeExit'

/**
 * The reaction looks for the uid, not the object, so a reloaded list with new objects keeps the
 * page open. It fires when the answer changes, not on mounting: an order already missing at that
 * moment does not close the page.
 */
export const MarginOrderDetail = observer(({ order }: { order: Order }) => {
  const { t } = useTranslation()
  const { engine, SheetPositionContract } = useTradeMode()
  const { cancel } = useTradeExit('detail')
  // Its end leads back to the list.
  useEffect(
    () =>
      reaction(
        () => engine.order.list.some(({ uid }) => uid === order.uid),
        (isOpen) => isOpen || SheetPositionContract.setShowDetails(false),
      ),
    [engine, order.uid, SheetPositionContract],
  )
  const text = (name: string) => t(`tradeSheet.margin.orderDetail.${name}`, { crypto: productName(order) })
  // One name serves as the key of the label for the row, so a new row needs a text of the same
  // name under `orderDetail`.
  const line = (name: string, value: string) => ({ label: text(name), text: value })
  return (
    <DetailSheet
      title={tradeTitle(order)}
      subTitle={text('subTitle')}
      badge={{ isBuy: order.isBuy, types: termsText(t, order.marginType, order.lever) }}
      sections={[
        [
          line('currentPrice', priceText(order.currentPrice)),
          line('orderPrice', figure(order.price)),
          line('amount', figure(order.volume)),
          line('margin', figure(order.margin)),
          line('total', usdtText(notionalOf(order.margin, order.lever))),
        ],
        [
          line('singleDeferredFees', feeText(order.deferFee)),
          line('fee', feeText(order.serviceCharge)),
          line('orderTime', TimeZone.formatTime(order.tradeTime)),
          { ...line('orderId', order.uid), isCopy: true },
        ],
      ]}
      btns={[{ title: text('btns.cancelOrder'), fall: true, onPress: () => cancel(order) }]}
      onClose={() => SheetPositionContract.setShowDetails(false)}
    />
  )
})
