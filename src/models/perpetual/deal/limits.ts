import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseFixedNum, parseNum } from '../raw'
import type { Deal } from './Deal'
import { markPrice, openPrice } from './figures'
import { isOpenOrder } from './form'

// How much of the base coin a user may open.

const { SIDE_TYPES } = PERPETURL

type Funds = { accb: number; positionMargin: number; frozen: number; unrealisedPNL: number }
/** The value of a contract's positions and of its open orders. */
export type HeldValue = { position?: number; order?: number }

const guestFunds: Funds = { accb: 100000, positionMargin: 0, frozen: 0, unrealisedPNL: 0 }

const quotient = (value: number, divisor: number) => (divisor ? value / divisor : 0)

/** What is left under the exchange's limit on one user's position. */
export function byPositionLimit(deal: Deal): number {
  if (!isOpenOrder(deal.orderType)) return 0
  const held = parseNum(deal.sources.getPositionByCode(deal.code)?.currentPosition)
  const free = Math.max(0, deal.maxUserVolumeNum - held)
  return parseFixedNum(free * deal.contractFactorNum, deal.precisionDealDetailOpenAmount)
}

/** What the account's money and the risk tier allow. */
export function byAccount(deal: Deal): number {
  const funds = {
    accb: deal.assetsAccbNum,
    positionMargin: deal.assetsPositionMarginNum,
    frozen: deal.assetsFrozenNum,
    // Not a number while the price of a cross position is unknown.
    unrealisedPNL: deal.sources.getCrossProfitLoss() || 0,
  }
  return byFunds(deal, funds, deal.sources.getPositionOrderTotalValueByCode(deal.code))
}

/** The same for a guest. */
export const forGuest = (deal: Deal): number => byFunds(deal, guestFunds, {})

function byFunds(deal: Deal, funds: Funds, { position = 0, order = 0 }: HeldValue) {
  const available = funds.accb - funds.positionMargin - funds.frozen
  if (!isOpenOrder(deal.orderType) || available <= 0) return 0
  const price = openPrice(deal)
  const money = available + Math.min(0, funds.unrealisedPNL) + openingLoss(deal, price, available)
  const fees = 2 * money * deal.leverage * deal.feeRateTakerNum
  const byMoney = quotient((money - fees) * deal.leverage, price)
  const byRisk = quotient(deal.riskConfigByEditLeverage.maxVolume - position - order, price)
  const digits = deal.precisionDealDetailOpenAmount
  return Math.max(0, Math.min(parseFixedNum(byMoney, digits), parseFixedNum(byRisk, digits)))
}

/** The immediate loss of an order at this price, measured against the mark price. */
function openingLoss(deal: Deal, price: number, available: number) {
  const volume = available * deal.leverage
  const mark = markPrice(deal)
  if (deal.side === SIDE_TYPES.LONG) return Math.min(0, quotient(volume, price) * (mark - price))
  if (deal.side !== SIDE_TYPES.SHORT) return 0
  return Math.min(0, quotient(volume, mark) * (Math.min(price, deal.marketPriceNum) - mark))
}
