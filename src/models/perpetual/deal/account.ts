import { PERPETURL } from '@/core/trading/PERPETURL'
import { differ, memberOf, notNegative, parseNum, picked, type Raw } from '../raw'

export const assetFields = ['accb', 'availableBalance', 'frozen', 'positionMargin', 'unrealisedPNL'] as const
const planOrderFields = ['orderId', 'strategyType', 'priceType', 'triggerPrice'] as const

/** A take-profit or stop-loss order of a position. */
export type PlanOrder = Partial<Record<(typeof planOrderFields)[number], Raw>>

export const noAssets: Record<(typeof assetFields)[number], Raw> = {
  accb: 0,
  availableBalance: 0,
  frozen: 0,
  positionMargin: 0,
  unrealisedPNL: 0,
}

const emptyPosition = {
  symbol: '' as Raw,
  positionId: '0' as Raw,
  side: '0' as Raw,
  marginType: 0 as Raw,
  liquidationPrice: '0' as Raw,
  avgCostPrice: '0' as Raw,
  closeOrderPrice: '0' as Raw,
  /** Contracts held, and those still free to close. */
  currentPosition: '0' as Raw,
  availPosition: '0' as Raw,
  mmr: 0 as Raw,
  r: 0 as Raw,
  margin: '0' as Raw,
  leverage: 0 as Raw,
  maxSubMargin: 0 as Raw,
  maxAddMargin: 0 as Raw,
}
const positionFields = Object.keys(emptyPosition) as (keyof typeof emptyPosition)[]

/** The position that the form edits or closes. */
type EditedPosition = typeof emptyPosition & { orders: PlanOrder[] }

export const noPosition = (): EditedPosition => ({ ...emptyPosition, orders: [] })

/** A plan order with only the fields that the form reads. */
const planOrderOf = (order: PlanOrder): PlanOrder =>
  Object.fromEntries(planOrderFields.filter((name) => name in order).map((name) => [name, order[name]]))

/** The position from a server record; the same object as before when nothing differs. */
export function nextPosition(known: EditedPosition, record?: { orders?: PlanOrder[] }): EditedPosition {
  const orders = record?.orders ?? []
  const isSameCount = orders.length === known.orders.length
  const fields = picked(record, positionFields)
  const isNew =
    !isSameCount ||
    differ(known, fields, positionFields) ||
    orders.some((order, index) => differ(known.orders[index], order, planOrderFields))
  return isNew ? { ...fields, orders: isSameCount ? orders.map(planOrderOf) : orders } : known
}

/** The position's take-profit or stop-loss order, with its figures as numbers. */
export function findPlanOrder({ orders }: EditedPosition, strategy: number) {
  const order = orders.find(({ strategyType }) => parseNum(strategyType) === strategy)
  return (
    order && {
      orderId: order.orderId ?? 0,
      priceType: memberOf(PERPETURL.PRICE_TYPES, order.priceType),
      triggerPrice: notNegative(order.triggerPrice),
    }
  )
}
