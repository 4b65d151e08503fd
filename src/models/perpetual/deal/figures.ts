import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, math } from '@/core/numbers/math'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from './Deal'

// Money figures of the order being entered and of the position being edited.

const { EDIT_MODE_TYPES, MARGIN_TYPES, ORDER_TYPES, SIDE_TYPES } = PERPETURL

/** The balance available for trading: an unrealised loss lowers it, an unrealised profit doesn't raise it. */
export function balance({ accb, positionMargin, frozen, unrealisedPNL }: Deal['assets'], digits: number) {
  const loss = math.min(0, decimalOf(unrealisedPNL))
  const left = decimalOf(accb).minus(decimalOf(positionMargin)).minus(decimalOf(frozen)).plus(loss)
  return cutPadded(left, digits)
}

/** The price of a new order. */
export const openPrice = (deal: Deal): number =>
  deal.orderType === ORDER_TYPES.LIMIT ? deal.limitPrice : deal.marketPriceNum

/** The price at which a new order fills: an order whose limit lies beyond the market gets the market's price. */
export function fillPrice(deal: Deal): number {
  const price = openPrice(deal)
  const last = deal.marketPriceNum || price
  return deal.side === SIDE_TYPES.SHORT ? Math.max(price, last) : Math.min(price, last)
}

/** The mark price; until it is known, the last price, which is close to it. */
export const markPrice = (deal: Deal): number => deal.flagPriceNum || deal.marketPriceNum

/** The value of a new order. A sale counts at the last price when that is higher, as it would fill there. */
export function orderValue(deal: Deal): number {
  if (deal.editMode !== EDIT_MODE_TYPES.OPEN || !deal.side) return 0
  if (deal.orderType === ORDER_TYPES.MARKET) return deal.marketPriceNum * deal.amount
  if (deal.orderType !== ORDER_TYPES.LIMIT) return 0
  return (deal.side === SIDE_TYPES.LONG ? deal.limitPrice : fillPrice(deal)) * deal.amount
}

export function margin(deal: Deal): number {
  const { leverage } = deal
  if (deal.editMode === EDIT_MODE_TYPES.OPEN) return leverage ? deal.calcDelegateTotalValue / leverage : 0
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return 0
  if (deal.marginType === MARGIN_TYPES.ISOLATE) return deal.positionMarginNum + deal.appendMargin
  if (deal.marginType !== MARGIN_TYPES.CROSS) return 0
  const value = deal.positionAmount * deal.positionAvgCostPriceNum
  return (leverage ? value / leverage : 0) + value * deal.feeRateTakerNum
}

/** The position's profit at a price. Exact, because screens cut it: a profit of 2.69 must not show as 2.68. */
export function profitAt(deal: Deal, price: number): number {
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return 0
  const gain = new math(price).minus(deal.positionAvgCostPriceNum).times(deal.positionAmount).toNumber()
  return deal.side === SIDE_TYPES.SHORT ? 0 - gain : deal.side && gain
}

/** Converts an amount of the base coin to contracts. */
export const contractCount = (amount: number, contractFactor: number) =>
  contractFactor ? new math(amount).div(contractFactor).toNumber() : 0
