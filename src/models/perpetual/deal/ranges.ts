import '@/core/numbers/builtinExtensions'
import { math } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseFixedNum } from '../raw'
import type { Deal } from './Deal'
import { fillPrice, markPrice } from './figures'
import { isCloseOrder, isOpenOrder } from './form'

// The lowest and highest value of every field that the user may edit.

const { APPEND_MARGIN_TYPES, EDIT_MODE_TYPES, MARGIN_TYPES, ORDER_TYPES, SIDE_TYPES } = PERPETURL

export type Range = { min: number; max: number }

export const none: Range = { min: 0, max: 0 }

const cutRange = ({ min, max }: Range, digits: number): Range => ({
  min: parseFixedNum(min, digits),
  max: parseFixedNum(max, digits),
})
const isOpening = (deal: Deal) => deal.editMode === EDIT_MODE_TYPES.OPEN && isOpenOrder(deal.orderType)
const isClosing = (deal: Deal) => isCloseOrder(deal.orderType) && deal.editMode === EDIT_MODE_TYPES.CLOSE

/** The price cut to a multiple of the contract's price step. */
export const onPriceStep = (deal: Deal, price: number) => parseStep(price, deal.minChangePriceNum)

/** Opening is limited by the mark price, closing by the last price. Closing a long position is a sale. */
export function priceLimits(deal: Deal): Range {
  const isOpen = isOpening(deal)
  if ((!isOpen && !isClosing(deal)) || !deal.side) return none
  const last = deal.marketPriceNum
  const closeDigits = deal.precisionDealDetailCloseLimitPrice
  if (deal.orderType === ORDER_TYPES.MARKET_CLOSE) return cutRange({ min: last, max: last }, closeDigits)
  const isBuy = (deal.side === SIDE_TYPES.LONG) === isOpen
  const below = isBuy ? deal.openBuyLimitRateMinNum : deal.openSellLimitRateMinNum
  const above = isBuy ? deal.openBuyLimitRateMaxNum : deal.openSellLimitRateMaxNum
  const base = isOpen ? markPrice(deal) : last
  const digits = isOpen ? deal.precisionDealDetailOpenLimitPrice : closeDigits
  // Exact, because it is truncated: the exchange rejects a price that is one step out of range.
  const at = (share: number) => new math(1).plus(share).times(base).toNumber()
  return cutRange({ min: at(-below), max: at(above) }, digits)
}

export function price(deal: Deal): Range {
  if (isOpening(deal)) {
    const isLimit = deal.orderType === ORDER_TYPES.LIMIT
    const digits = isLimit ? deal.precisionDealDetailOpenLimitPrice : deal.precisionDealDetailOpenMarketPrice
    return cutRange(deal.rangeOriginPrice, digits)
  }
  return isClosing(deal) ? cutRange(deal.rangeOriginPrice, deal.precisionDealDetailCloseLimitPrice) : none
}

export function largestAmount(deal: Deal): number {
  if (deal.editMode === EDIT_MODE_TYPES.OPEN) {
    // What is still unknown must not turn every typed amount into 0. The exchange checks the order in any case.
    if (!deal.risk.list.length) return deal.maxDelegateAmount
    if (!Store.login || !deal.hasAssets) return deal.guestMaxAmount
    return Math.min(deal.maxUserAmount, deal.maxDelegateAmount, deal.maxAmount)
  }
  if (deal.editMode !== EDIT_MODE_TYPES.CLOSE) return 0
  return parseFixedNum(
    Math.min(deal.maxDelegateAmount, deal.positionAmount),
    deal.precisionDealDetailCloseAmount,
  )
}

export function uncutAmount(deal: Deal): Range {
  const smallest = deal.minDelegateNumNum * deal.contractFactorNum
  const max = deal.rangeAmountMax
  // For a guest, min must not exceed max. For a user it may: the form then shows the minimum order.
  return { min: Store.login ? smallest : Math.min(smallest, max), max }
}

export function amount(deal: Deal): Range {
  if (isOpening(deal)) return cutRange(deal.rangeOriginAmount, deal.precisionDealDetailOpenAmount)
  return isClosing(deal) ? cutRange(deal.rangeOriginAmount, deal.precisionDealDetailCloseAmount) : none
}

export function total(deal: Deal): Range {
  if (!isOpening(deal) && !isClosing(deal)) return none
  const isLimit = deal.orderType === ORDER_TYPES.LIMIT || deal.orderType === ORDER_TYPES.LIEMIT_CLOSE
  const orderPrice = isLimit
    ? onPriceStep(deal, parseFixedNum(deal.limitPrice, deal.precisionDealDetailOpenLimitPrice))
    : parseFixedNum(deal.marketPriceNum, deal.precisionDealDetailOpenMarketPrice)
  const amounts = deal.rangeOriginAmount
  const totals = { min: deal.rangeOriginPrice.min.mul(amounts.min), max: orderPrice.mul(amounts.max) }
  return cutRange(totals, deal.precisionDealDetailOpenTotal)
}

export function leverage(deal: Deal): Range {
  const max = () => deal.riskConfigByPositionTotalValue.maxUserLeverage
  if (deal.editMode === EDIT_MODE_TYPES.OPEN) return { min: 1, max: max() }
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return none
  // The leverage of an isolated position can only go up.
  const lowest: Record<number, number> = {
    [MARGIN_TYPES.CROSS]: 1,
    [MARGIN_TYPES.ISOLATE]: deal.risk.leverage,
  }
  return { min: lowest[deal.marginType] ?? 0, max: max() }
}

export function appendMargin(deal: Deal): Range {
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return none
  if (deal.appendMarginType === APPEND_MARGIN_TYPES.ADD) return deal.rangeAppendMarginIncrease
  return deal.appendMarginType === APPEND_MARGIN_TYPES.REMOVE ? deal.rangeAppendMarginReduce : none
}

export function takeProfit(deal: Deal): Range {
  if (!deal.side) return none
  const isLong = deal.side === SIDE_TYPES.LONG
  if (deal.editMode === EDIT_MODE_TYPES.OPEN) return isLong ? aboveFillPrice(deal) : belowFillPrice(deal)
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return none
  const { avgCostPrice } = deal.rangePositionPrice
  return isLong
    ? { min: avgCostPrice, max: onPriceStep(deal, deal.marketPriceNum * 10) }
    : { min: onPriceStep(deal, deal.marketPriceNum / 10), max: avgCostPrice }
}

export function stopLoss(deal: Deal): Range {
  if (!deal.side) return none
  const isLong = deal.side === SIDE_TYPES.LONG
  if (deal.editMode === EDIT_MODE_TYPES.OPEN) return isLong ? belowFillPrice(deal) : aboveFillPrice(deal)
  if (deal.editMode !== EDIT_MODE_TYPES.POSITION) return none
  const { avgCostPrice, liquidationPrice } = deal.rangePositionPrice
  return isLong ? { min: liquidationPrice, max: avgCostPrice } : { min: avgCostPrice, max: liquidationPrice }
}

/** The trigger price next to the one at which the order fills. At that one, the position would close as it opens. */
function besideFillPrice(deal: Deal, side: 1 | -1): number {
  const price = fillPrice(deal)
  return price && new math(10).pow(-deal.precisionBaseEditTriggerPrice).times(side).plus(price).toNumber()
}

const belowFillPrice = (deal: Deal): Range => ({ min: 0, max: besideFillPrice(deal, -1) })

const aboveFillPrice = (deal: Deal): Range => ({
  min: besideFillPrice(deal, 1),
  max: onPriceStep(deal, fillPrice(deal) * 10),
})
