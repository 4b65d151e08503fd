import type { DayRange } from '@/components/dates/DateRangeDialog'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { math } from '@/core/numbers/math'
import { currentInRangeStartToEnd, dateConvertWithFormat } from '@/core/time/dateHelpers'

/** The running orders of one product. A sum is missing when one of its parts is. */
export type Holding = {
  id: string
  currency: string
  TOTAL_AMOUNT?: string
  TOTAL_INTEREST?: string
  list: EarnOrder[]
}

const isBoughtIn = ({ startDate, endDate }: DayRange, { purchasedTime = -1 }: EarnOrder) =>
  purchasedTime >= 0 &&
  currentInRangeStartToEnd(dateConvertWithFormat(purchasedTime) ?? null, startDate, endDate)

const sum = (parts: (number | undefined)[]) =>
  parts.every((part) => part !== undefined) ? math.sum(...parts).toFixed() : undefined

/** The orders of a kind that were bought within the days, by product: whole-number ids ascending, then the others. */
export function groupOrders(orders: readonly EarnOrder[], kind: number, range: DayRange): Holding[] {
  // An object's keys iterate in exactly that order.
  const byProduct: Record<string, [EarnOrder, ...EarnOrder[]]> = Object.create(null)
  for (const order of orders) {
    if (order.type !== kind || !isBoughtIn(range, order)) continue
    const list = byProduct[order.productId]
    if (list) list.push(order)
    else byProduct[order.productId] = [order]
  }
  return Object.entries(byProduct).map(([id, list]) => ({
    id,
    currency: list[0].currency,
    TOTAL_AMOUNT: sum(list.map(({ purchasedAmount }) => purchasedAmount)),
    TOTAL_INTEREST: sum(list.map(({ historyInterest }) => historyInterest)),
    list,
  }))
}
