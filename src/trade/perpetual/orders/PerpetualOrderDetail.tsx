/*
 * Shows one open order in full, with a button to cancel it. The record passed in supplies the id
 * and a fallback; the figures come from the live list, parsed at each render, and are formatted
 * with the precisions of the order's contract. When the order drops out of that list, a reaction
 * leaves the page.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import { detailLines } from '../positions/detailLines'
import { leavePages } from '../positions/leavePages'
import { pairOf } from '../positions/pairOf'
import { triggerPriceOf } from '../positions/triggerPriceOf'
import { cancelOrder } from './cancelOrder'
import { isTriggerOrder } from './isTriggerOrder'

const { TAKE_PROFIT, STOP_LOSS } = PERPETURL.STRATEGY_TYPES

/**
 * Searches the raw records, so it gives undefined as soon as the list no longer has the order.
 * Both the fallback and the reaction below depend on that.
 */
const listedOrder = (id: string) => getPerp().order.rawData.find(({ orderId }) => orderId === id)

type Props = { record: OrderRecord; onClose: () => void }

export const PerpetualOrderDetail = observer(({ record, onClose }: Props) => {
  const { t } = useTranslation()
  // An order may fill further while its page is open. Its end leads back to the list.
  const order = getPerp().order.parseData(listedOrder(record.orderId) ?? record)
  // The reaction runs on a change of the boolean, not at mount: true to false leaves the page,
  // while an order that was already missing at mount stays on show from its record. Its disposer
  // is the effect's cleanup.
  useEffect(
    () =>
      reaction(
        () => !!listedOrder(record.orderId),
        (isOpen) => isOpen || leavePages(),
      ),
    [record.orderId],
  )
  // Without a product the page still renders: the precisions are undefined and the leverage in the
  // badge falls back to 0.
  const deal = getProduct(order.symbol)
  const { name, title } = pairOf(order)
  const line = detailLines(t, 'orderDetail', name)

  const isTrigger = isTriggerOrder(order)
  const triggers = order.preConditionOrders
  const trigger = (key: string, strategy: number) =>
    line.figure(key, triggerPriceOf(triggers, strategy), deal?.precisionDealDetailOrderTriggerPrice)
  // A trigger order has no line for the average filled price. One attached order is enough to
  // bring both the take-profit and the stop-loss line, so an ordinary order has 6 lines, or 8 with
  // either leg attached.
  const figures = [
    line.figure('markPrice', order.flagPrice, deal?.precisionDealDetailOrderFlagPrice),
    line.figure('currentPrice', order.marketPrice, deal?.precisionDealDetailOrderMarketPrice),
    line.figure('orderPrice', order.price, deal?.precisionDealDetailOrderOrderPrice),
    ...(isTrigger
      ? []
      : [line.figure('avgFilledPrice', order.avgPrice, deal?.precisionDealDetailOrderAvgFilledPrice)]),
    line.figure('filledAmount', order.dealAmount, deal?.precisionDealDetailOrderFilledVolume),
    line.figure('orderAmount', order.amount, deal?.precisionDealDetailOrderOrderVolume),
    ...(triggers?.length
      ? [trigger('takeProfitPrice', TAKE_PROFIT), trigger('stopLossPrice', STOP_LOSS)]
      : []),
  ]
  return (
    <DetailSheet
      title={title}
      subTitle={line.text('subTitle')}
      badge={{
        isBuy: isLong(order.side),
        types: marginTerms(t, order.marginType, deal?.riskLeverageNum ?? 0),
        status: isTrigger && t('tradeSheet.btn.tpsl'),
      }}
      sections={[figures, [line.time('orderTime', order.ctime), line.id('orderId', order.orderId)]]}
      btns={[{ title: line.text('btns.cancelOrder'), fall: true, onPress: () => cancelOrder(order.orderId) }]}
      onClose={onClose}
    />
  )
})
