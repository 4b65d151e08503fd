/*
 * Derives everything an order card shows and does from one raw server record. The record is parsed
 * first, since the contract, the pair, the cells and the handlers all take their values from the
 * result.
 */
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { useRowFocus } from '../../shared/cards/useRowFocus'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { pairOf } from '../positions/pairOf'
import { cancelOrder } from './cancelOrder'
import { isTriggerOrder } from './isTriggerOrder'

export function useItem(item: OrderRecord) {
  const { t } = useTranslation()
  const order = getPerp().order.parseData(item)
  const deal = getProduct(order.symbol)
  const { name, quote } = pairOf(order)
  // Labels take the coin's name, and values the precision of their contract. While getProduct
  // finds no contract, that precision is undefined and 0 digits are used.
  const cell = (key: string, value: Figure, digits = 0) => ({
    label: t(`tradeSheet.perpetual.${key}`, { coin: name }),
    value: figure(value, { digits }),
  })
  // The focus state and the chart handler come from useRowFocus, which gets the symbol in upper
  // case.
  return {
    ...useRowFocus('perpetual', order.orderId, order.symbol.toUpperCase()),
    pair: { name, quote },
    terms: { side: order.side, marginType: order.marginType, leverage: deal?.riskLeverageNum },
    triggerTag: isTriggerOrder(order) && t('tradeSheet.btn.tpsl'),
    cells: [
      cell('orderFilledAmount', order.dealAmount, deal?.precisionDealDetailOrderFilledVolume),
      cell('orderOrderAmount', order.amount, deal?.precisionListOrderAmount),
      cell('orderOrderPrice', order.price, deal?.precisionListOrderOrderPrice),
      cell('orderAvgFilledPrice', order.avgPrice, deal?.precisionDealDetailOrderAvgFilledPrice),
    ],
    remove: {
      label: t('tradeSheet.perpetual.orderDetail.btns.cancelOrder'),
      onPress: () => cancelOrder(order.orderId),
    },
    handleDetail() {
      // Stores the order before showing details, because the page renders whichever order the
      // store holds at that moment.
      SheetPosition.setPerpetualOrder(order)
      SheetPositionPerpetual.setShowDetails(true)
    },
  }
}
