import type { PositionTrigger } from '@/core/net/api/perpetualRequests'
import { currentLogin } from '@/core/net/currentLogin'
import { sendMoney } from '@/core/net/sendMoney'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { acts } from '@/core/toasts/tellAct'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import type { Leg, TpslValue } from '../../sheet/edit/tpslValue'
import { PRICE, type PriceType } from '../../sheet/edit/triggerPrice'
import type { PriceTypes } from '../../sheet/edit/useTpslSheet'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'

const { ORDER_TYPES, PRICE_TYPES, SIDE_TYPES, STRATEGY_TYPES } = PERPETURL

export type Trigger = Deal['positionOrdersTakeProfitNum']

const priceTypeOf = (type: PriceType) => (type === PRICE.LAST ? PRICE_TYPES.MARKET : PRICE_TYPES.FLAG)

/** Whether a leg's fields say the same as this trigger; without one they are empty. */
export const saysSame = (trigger: Trigger, leg: Leg, value: TpslValue, types: PriceTypes) =>
  trigger
    ? trigger.priceType === priceTypeOf(types[leg]) && decimalOf(value[leg]).eq(trigger.triggerPrice)
    : value[leg] === ''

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
    priceType: priceTypeOf(types[leg]),
    strategyType: isProfit ? STRATEGY_TYPES.TAKE_PROFIT : STRATEGY_TYPES.STOP_LOSS,
    price,
    triggerPrice: price,
  }
  const isSame = saysSame(existing, leg, value, types)
  return { trigger, orderId: existing?.orderId, isEntered: value[leg] !== '', isSame }
}

/**
 * Cancels, changes and creates the position's triggers, in that order, for the legs that the user has changed. True when
 * new ones were created, or may have been: another press would create them again.
 */
export async function saveTriggers(
  deal: Deal,
  legs: Leg[],
  value: TpslValue,
  types: PriceTypes,
): Promise<boolean> {
  const perpetual = getPerp()
  const { position } = perpetual
  const legChanges = legs.map((leg) => legChangeOf(deal, leg, value, types))
  const reload = () => perpetual.updateOrderPosition()
  const isSameUser = currentLogin()
  let areAccepted = true
  // After one refusal, nobody may take the news of the others' success for that of all.
  const note = (isAccepted: boolean) => {
    areAccepted &&= isAccepted
    perpetual.noteOrder(areAccepted)
  }

  for (const { orderId, isEntered } of legChanges) {
    if (!orderId || isEntered) continue
    SheetPosition.setPerpetualRevokeOrderDialogOrderId(String(orderId))
    const failure = await SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn()
    note(!failure)
    if (failure) return false
  }
  for (const { orderId, isEntered, isSame, trigger } of legChanges) {
    if (!orderId || !isEntered || isSame || !isSameUser()) continue
    const { status } = await sendMoney(
      () => position.updateConditionOrder({ ...trigger, orderId, id: orderId }),
      { act: acts.perpetual, reload },
    )
    note(status === 'done')
  }
  const created = legChanges
    .filter(({ orderId, isEntered }) => !orderId && isEntered)
    .map(({ trigger }) => trigger)
  if (!created.length || !isSameUser()) return false
  const { status } = await sendMoney(() => position.setConditionBatchOrder(created), {
    act: acts.perpetual,
    reload,
  })
  note(status === 'done')
  return status !== 'refused'
}
