import type { PositionTrigger } from '@/core/net/api/perpetualRequests'
import { currentLogin } from '@/core/net/currentLogin'
import { sendMoney } from '@/core/net/sendMoney'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import type { Leg, TpslValue } from '../../sheet/edit/tpslValue'
import { PRICE } from '../../sheet/edit/triggerPrice'
import type { PriceTypes } from '../../sheet/edit/useTpslSheet'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'

const { ORDER_TYPES, PRICE_TYPES, SIDE_TYPES, STRATEGY_TYPES } = PERPETURL

/** One leg's existing trigger, and the one that the user wants. */
function legChangeOf(deal: Deal, leg: Leg, value: TpslValue, types: PriceTypes) {
  const isProfit = leg === 'tpPrice'
  const existing = isProfit ? deal.positionOrdersTakeProfitNum : deal.positionOrdersStopLossNum
  const price = cutPadded(decimalOf(value[leg]), deal.precisionDealDetailPositionTriggerPriceTP)
  const trigger: PositionTrigger = {
    positionId: deal.position.positionId ?? '',
    symbol: deal.id,
    side: isLong(deal.position.side) ? SIDE_TYPES.SHORT : SIDE_TYPES.LONG,
    type: ORDER_TYPES.MARKET_CLOSE,
    priceType: types[leg] === PRICE.LAST ? PRICE_TYPES.MARKET : PRICE_TYPES.FLAG,
    strategyType: isProfit ? STRATEGY_TYPES.TAKE_PROFIT : STRATEGY_TYPES.STOP_LOSS,
    price,
    triggerPrice: price,
  }
  const isSame = existing?.priceType === trigger.priceType && decimalOf(value[leg]).eq(existing.triggerPrice)
  return { trigger, orderId: existing?.orderId, isEntered: value[leg] !== '', isSame }
}

/**
 * Cancels, changes and creates the position's triggers, in that order. True when new ones were created, or may have
 * been: another press would create them again.
 */
export async function saveTriggers(deal: Deal, value: TpslValue, types: PriceTypes): Promise<boolean> {
  const perpetual = getPerp()
  const { position } = perpetual
  const legChanges = [legChangeOf(deal, 'tpPrice', value, types), legChangeOf(deal, 'slPrice', value, types)]
  const reload = () => perpetual.updateOrderPosition()
  const isSameUser = currentLogin()

  for (const { orderId, isEntered } of legChanges) {
    if (!orderId || isEntered) continue
    SheetPosition.setPerpetualRevokeOrderDialogOrderId(String(orderId))
    const failure = await SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn()
    if (failure) return false
  }
  for (const { orderId, isEntered, isSame, trigger } of legChanges) {
    if (!orderId || !isEntered || isSame || !isSameUser()) continue
    await sendMoney(() => position.updateConditionOrder({ ...trigger, orderId, id: orderId }), { reload })
  }
  const created = legChanges
    .filter(({ orderId, isEntered }) => !orderId && isEntered)
    .map(({ trigger }) => trigger)
  if (!created.length || !isSameUser()) return false
  const { status } = await sendMoney(() => position.setConditionBatchOrder(created), { reload })
  return status !== 'refused'
}
