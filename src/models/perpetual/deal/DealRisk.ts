/*
 * Calculates how large a position the user may open and which risk tier applies. Signed-in users
 * and guests go through the same calculation in getMaxAmount, with different funds: it takes the
 * smaller of what the money pays for and what the tier still holds. The limits per user and per
 * order are separate getters, and DealRanges combines them all. The tier lookups rely on the order
 * of risk.list: leverage rises and volume falls from the first tier to the last.
 */
import { computed, makeObservable } from 'mobx'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { notNegative, parseFixedNum, parseNum, type Raw } from '../raw'
import type { RiskTier } from './DealAccount'
import type { DealSources } from './DealContract'
import { DealFigures } from './DealFigures'

const { ORDER_TYPES, SIDE_TYPES } = PERPETURL

type Funds = { accb: number; positionMargin: number; frozen: number; unrealisedPNL: number }
type Worth = { position?: number; order?: number }

const guest: Funds = { accb: 100000, positionMargin: 0, frozen: 0, unrealisedPNL: 0 }
/**
 * Zeros let the calculations go on without a tier; the amount allowed by risk then comes out as 0.
 */
const noTier: RiskTier = { maxUserLeverage: 0, maxVolume: 0, maintenanceMargins: 0 }

/**
 * The default covers an index outside the list, so callers need no check of their own.
 */
const tierOf = (tier = noTier) => ({
  maxUserLeverage: notNegative(tier.maxUserLeverage),
  maxVolume: notNegative(tier.maxVolume),
  maintenanceMargins: notNegative(tier.maintenanceMargins),
})

/**
 * Gives 0 for a zero divisor, so a price that has not arrived yet does not turn the amounts into
 * Infinity or NaN.
 */
const quotient = (value: number, divisor: number) => (divisor ? value / divisor : 0)

/** The risk tiers, and how much the exchange's limits and the account's money let a user open. */
export class DealRisk extends DealFigures {
  constructor(sources: DealSources) {
    super(sources)
    makeObservable(this, { maxAmount: computed, guestMaxAmount: computed, maxUserAmount: computed })
  }

  /**
   * Keyed by leverage as text. Of two tiers with the same leverage, the later one wins.
   */
  get riskMap() {
    const entries = this.risk.list.map(
      ({ maxUserLeverage, ...figures }) => [String(maxUserLeverage), figures] as const,
    )
    return Object.fromEntries<Omit<RiskTier, 'maxUserLeverage'>>(entries)
  }

  get riskListNum() {
    return this.risk.list.map(tierOf)
  }

  get riskMapNum() {
    const entries = Object.entries(this.riskMap).map(([leverage, tier]) => {
      const figures = [leverage, tier.maxVolume, tier.maintenanceMargins].map((value) => parseNum(value))
      // One negative figure discards the whole entry. Such entries all land on key 0 with zero
      // figures.
      const [key, maxVolume, maintenanceMargins] = figures.some((figure) => figure < 0) ? [0, 0, 0] : figures
      return [key, { maxVolume, maintenanceMargins }]
    })
    return Object.fromEntries(entries) as Record<number, { maxVolume: number; maintenanceMargins: number }>
  }

  /** The lowest tier that allows the leverage, of those that the contract offers. */
  getRiskConfigByEditLeverage(leverage: Raw) {
    const { list } = this.risk
    const wanted = parseNum(leverage)
    // Walks from the highest leverage down and stops at an exact match or at the first tier below
    // the wanted leverage, in which case the tier just passed is the answer. With tiers of 20, 50
    // and 100, a wanted 30 stops at 20 and returns 50. A wanted 10 runs through the loop and gets
    // the first tier.
    for (let at = list.length - 1; at >= 0; at -= 1) {
      const highest = parseNum(list[at]?.maxUserLeverage)
      if (highest > parseNum(this.leverageLevel)) continue
      if (highest === wanted) return tierOf(list[at])
      if (highest < wanted) return tierOf(list[at + 1])
    }
    return tierOf(list[0])
  }

  get riskConfigByEditLeverage() {
    return this.getRiskConfigByEditLeverage(this.leverage)
  }

  /** The highest tier that can still hold the contract's positions. */
  get riskConfigByPositionTotalValue() {
    const { position = 0 } = this.sources.getPositionOrderTotalValueByCode(this.code)
    const fitting = this.riskListNum.filter(({ maxVolume }) => maxVolume >= position)
    // The last fitting tier has the highest leverage. With volumes of 1000, 500 and 100, positions
    // worth 300 get the tier of 500. If none fits, the first tier applies.
    return fitting.at(-1) ?? tierOf(this.risk.list[0])
  }

  get maxDelegateAmount() {
    return this.maxDelegateNumNum * this.contractFactorNum
  }

  /** What the limit on one user's position leaves. */
  get maxUserAmount() {
    if (!this.isOpenOrder) return 0
    const held = parseNum(this.sources.getPositionByCode(this.code)?.currentPosition)
    // Counted in contracts and turned into an amount below: a limit of 100 with 30 held leaves 70,
    // which is 0.7 at a factor of 0.01. Holding more than the limit gives 0.
    const free = Math.max(0, this.maxUserVolumeNum - held)
    return parseFixedNum(free * this.contractFactorNum, this.precisionDealDetailOpenAmount)
  }

  /** What the account's money and the risk tier allow. */
  get maxAmount() {
    const funds = {
      accb: this.assetsAccbNum,
      positionMargin: this.assetsPositionMarginNum,
      frozen: this.assetsFrozenNum,
      unrealisedPNL: this.sources.getCrossProfitLoss(),
    }
    return this.getMaxAmount(funds, this.sources.getPositionOrderTotalValueByCode(this.code))
  }

  /** The same for somebody who only looks around. */
  get guestMaxAmount() {
    return this.getMaxAmount(guest, {})
  }

  protected get isSignedIn() {
    return Store.login
  }

  protected get isOpenOrder() {
    return this.orderType === ORDER_TYPES.LIMIT || this.orderType === ORDER_TYPES.MARKET
  }

  private getMaxAmount(funds: Funds, { position = 0, order = 0 }: Worth) {
    const available = funds.accb - funds.positionMargin - funds.frozen
    if (!this.isOpenOrder || available <= 0) return 0
    const price = this.orderType === ORDER_TYPES.LIMIT ? this.limitPrice : this.marketPriceNum
    // A loss on open positions reduces the money, a profit does not add to it. getOpenLoss is 0 or
    // negative, so it is added.
    const money = available + Math.min(0, funds.unrealisedPNL) + this.getOpenLoss(price, available)
    // The taker fee on the leveraged money, counted twice. Money of 1000 at leverage 10 and a rate
    // of 0.0005 gives 10, which leaves 990 * 10 / 100 = 99 at a price of 100.
    const fees = 2 * money * this.leverage * this.feeRateTakerNum
    const byMoney = quotient((money - fees) * this.leverage, price)
    // The tier's volume is shared with what is already held and ordered: 50000 - 10000 - 5000
    // leaves 350 at a price of 100. An overfull tier makes this negative, which the Math.max below
    // turns into 0.
    const byRisk = quotient(this.riskConfigByEditLeverage.maxVolume - position - order, price)
    const digits = this.precisionDealDetailOpenAmount
    return Math.max(0, Math.min(parseFixedNum(byMoney, digits), parseFixedNum(byRisk, digits)))
  }

  /** The loss against the mark price that an order at this price books at once. */
  private getOpenLoss(price: number, available: number) {
    const volume = available * this.leverage
    const mark = this.flagPriceNum
    // Buying above the mark price loses the difference. A volume of 10000 at a price of 125 and a
    // mark of 100 gives 80 * -25 = -2000; buying below the mark gives 0.
    if (this.side === SIDE_TYPES.LONG) return Math.min(0, quotient(volume, price) * (mark - price))
    if (this.side !== SIDE_TYPES.SHORT) return 0
    // A short loses when it sells below the mark, judged by the lower of its own price and the
    // last price. A volume of 10000 with a mark of 100, a price of 98 and a last price of 99 gives
    // 100 * -2 = -200.
    return Math.min(0, quotient(volume, mark) * (Math.min(price, this.marketPriceNum) - mark))
  }
}
