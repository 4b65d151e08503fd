/*
 * Turns JSON bodies into orders, closes, cancellations and triggers of the perpetual desk. A body
 * passes `jsonOf`, then `taken`, which refuses missing and unknown fields, then `fromApp` or
 * `ofBrand`, and only after that are its values read. Triggers take the same path whether they
 * come attached to a new order or are set on an open position, as both end in `triggerOf`. The
 * handlers hold no state: they check the request and hand the outcome to `perpetual`.
 */
import BigNumber from 'bignumber.js'
import type { Attached } from '../../desks/perpetual/Ticket'
import type { Exchange } from '../../Exchange'
import { Refusal } from '../../http'
import type { Routes } from '../../routes'
import { signedIn } from '../../Users'
import { decimalText, type Json, jsonOf, oneOf, positive, taken } from './json'

/**
 * Needed at the top level of orders, closes and cancellations. Triggers are checked against
 * `triggerFields` instead, which has the source but not the underscore.
 */
const common = ['source', '_']

/**
 * Hands the fields back so that it can be wrapped around `taken`. The source must be the number 2;
 * the text '2' is refused, as `oneOf` compares strictly.
 */
const fromApp = (fields: Json) => {
  oneOf(fields, 'source', [2])
  return fields
}

/** Orders also name the brand that the contract is traded under. */
const ofBrand = (order: Json) => {
  if (order.brand !== 'QZR') throw new Refusal('Unknown brand')
  return fromApp(order)
}

/** The trigger of a take-profit or stop-loss, which always closes the whole position at the market. */
function triggerOf(order: Json, symbol: string, side: number): Attached {
  // Guards against a trigger that names one contract while its order or position is in another.
  if (order.symbol !== symbol) throw new Refusal('The trigger is for another contract')
  oneOf(fromApp(order), 'opType', [1])
  oneOf(order, 'type', [5])
  // A trigger closes, so it must name the opposite side: 3 - 1 = 2 for a position of side 1, and 3
  // - 2 = 1 for side 2.
  oneOf(order, 'side', [3 - side])
  const triggerPrice = decimalText(order, 'triggerPrice')
  // `decimalText` already keeps out signs and exponents but lets '0' and '0.00' pass, hence this
  // check.
  if (!(Number(triggerPrice) > 0)) throw new Refusal('The trigger price must be above 0')
  // Both are compared as texts, so '100' and '100.0' count as different.
  if (order.price !== triggerPrice) throw new Refusal('Price and trigger price differ')
  return {
    strategyType: oneOf(order, 'strategyType', [1, 2]),
    priceType: oneOf(order, 'priceType', [1, 2]),
    triggerPrice,
  }
}

const triggerFields = [
  'symbol',
  'side',
  'type',
  'priceType',
  'strategyType',
  'price',
  'triggerPrice',
  'source',
  'opType',
]

/** Orders, closes, cancellations, and take-profit and stop-loss orders. */
export const orderRoutes = ({ perpetual }: Exchange): Routes => {
  // Checks a trigger for an open position and finds what it belongs to, but changes nothing. The
  // side and symbol to check against come from the stored position, not from the request. Callers
  // add the further fields they need through `more`.
  const planOf = (json: unknown, user: Parameters<typeof perpetual.account>[0], more: string[] = []) => {
    const order = taken(json, [...triggerFields, 'positionId', ...more])
    const account = perpetual.account(user)
    const holding = account.holding(order.positionId)
    const trigger = triggerOf(order, holding.contract.symbol, holding.side)
    return { order, account, holding, trigger }
  }
  return {
    'POST /swap/future/order': (call) => {
      const needed = ['brand', 'symbol', 'orderQty', 'side', 'type', 'future', ...common]
      const order = ofBrand(taken(jsonOf(call), needed, ['price', 'placePlanOrders']))
      const contract = perpetual.contract(String(order.symbol))
      // The lookup alone is not enough: the text sent must equal the contract's own symbol
      // exactly.
      if (order.symbol !== contract.symbol) throw new Refusal('Symbols are written in lower case')
      const side = oneOf(order, 'side', [1, 2])
      const isLimit = oneOf(order, 'type', [1, 2]) === 1
      // Tests for the field itself, so even a price of null is refused on a market order.
      if (!isLimit && 'price' in order) throw new Refusal('A market order has no price')
      // A missing field and null both mean no triggers.
      const attached = (order.placePlanOrders ?? []) as unknown[]
      // The arguments are worked out before `open` is called, so a bad amount, price or attached
      // trigger refuses the request before an order exists. An undefined price marks a market
      // order.
      const orderId = perpetual.open(perpetual.account(signedIn(call)), contract, {
        side,
        volume: new BigNumber(decimalText(order, 'orderQty')),
        price: isLimit ? new BigNumber(positive(order, 'price')) : undefined,
        attached: attached.map((plan) => triggerOf(taken(plan, triggerFields), contract.symbol, side)),
      })
      return { data: { orderId } }
    },
    'DELETE /swap/future/order': (call) => {
      const order = fromApp(taken(jsonOf(call), ['orderId', 'symbol', 'orderType', ...common]))
      perpetual.cancel(perpetual.account(signedIn(call)), String(order.orderId))
      return {}
    },
    'DELETE /swap/future/order/all': (call) => {
      fromApp(taken(jsonOf(call), common))
      perpetual.cancelAll(perpetual.account(signedIn(call)))
      return {}
    },
    'POST /swap/future/position': (call) => {
      const needed = ['brand', 'positionId', 'symbol', 'orderQty', 'side', 'type', 'future', ...common]
      const order = ofBrand(taken(jsonOf(call), needed, ['price']))
      const account = perpetual.account(signedIn(call))
      const holding = account.holding(order.positionId)
      if (order.symbol !== holding.contract.symbol) throw new Refusal('The position is in another contract')
      // The side is expected as text here, '1' or '2', unlike the number used when opening. It
      // names the side of the position itself, not the opposite one.
      oneOf(order, 'side', [String(holding.side)])
      // Type 4 closes at a given price, which must then be a number above zero. Type 5 leaves the
      // price undefined.
      const price = oneOf(order, 'type', [4, 5]) === 4 ? new BigNumber(positive(order, 'price')) : undefined
      perpetual.close(account, holding, new BigNumber(decimalText(order, 'orderQty')), price)
      return {}
    },
    'POST /swap/future/position/all': (call) => {
      fromApp(taken(jsonOf(call), common))
      perpetual.closeAll(perpetual.account(signedIn(call)))
      return {}
    },
    'POST /swap/future/condition/createBatch': (call) => {
      const list = jsonOf(call)
      if (!Array.isArray(list)) throw new Refusal('A list is needed')
      // Two passes on purpose: the whole list is checked before the first trigger is set. If the
      // third of three is wrong, the first two are not set either.
      const plans = list.map((json) => planOf(json, signedIn(call)))
      const made = plans.map(({ account, holding, trigger }) => perpetual.plan(account, holding, trigger))
      return { data: made.map(({ id }) => ({ orderId: id })) }
    },
    'POST /swap/future/condition/update': (call) => {
      const { order, account, holding, trigger } = planOf(jsonOf(call), signedIn(call), ['orderId', 'id'])
      // The id must be among the triggers of the very position that the request names, and is
      // compared strictly, without conversion.
      if (!holding.plans.some(({ id }) => id === order.orderId)) throw new Refusal('The order does not exist')
      // Answers with the id of the trigger that `plan` returns, not with the one from the request.
      return { data: { orderId: perpetual.plan(account, holding, trigger).id } }
    },
  }
}
