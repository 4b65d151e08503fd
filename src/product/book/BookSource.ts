import { compareStructural, computed } from 'mobx'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import type { Perpetual } from '@/market/Perpetual'
import type { Spot } from '@/market/Spot'
import type { TicketPanel } from '@/trade/sheet/panels/TicketPanel'

export const sides = ['bid', 'ask'] as const
export type Side = (typeof sides)[number]
type OwnOrder = { side: Side; price: string }
/** The lengths of the depth bars by row, in percent. */
export type BarRates = Record<Side, number[]>

/** What differs between the spot and the perpetual order book. All of it is about the page's product. */
export type BookSource = {
  list: typeof Spot | typeof Perpetual
  panel: TicketPanel
  /** The units of the amount column, and the one that a page starts with. */
  units(): { value: number; text: string }[]
  firstUnit: number
  hasUnitChoice: boolean
  priceDigit(): number | undefined
  amountText(index: number, side: Side, unit: number): string
  ownOrders(): OwnOrder[]
  /** Writes a price into the order ticket, if its order type has one. Returns whether it did. */
  takePrice(price: string): boolean
}

/** Cut to `digits` decimals; without them the value is shown as it is. */
export const bookText = (value: Figure, digits?: number, commas = true) =>
  figure(value, { digits: digits ? Math.max(0, digits) : undefined, commas, missing: '-' })

/** A row keeps the old level of a side that has become shorter, so the side's length decides. */
export const levelAt = ({ list }: BookSource, index: number, side: Side) =>
  index < (list.depthLens[side] ?? 0) ? list.depth?.[index]?.[side] : undefined

/**
 * The engines' order lists change with every price; this one changes only when an order is added or removed.
 */
export function steadyOrders(read: () => OwnOrder[]) {
  const orders = computed(read, { equals: compareStructural })
  return () => orders.get()
}

/** Whether a level holds one of the orders. Bids are grouped down to their step and asks up. */
export function holdsOrder(orders: OwnOrder[], side: Side, level: string, step: string) {
  return orders.some((order) => {
    if (order.side !== side) return false
    const distance = decimalOf(order.price)
      .minus(level)
      .times(side === 'bid' ? 1 : -1)
    return distance.gte(0) && distance.lt(decimalOf(step))
  })
}
