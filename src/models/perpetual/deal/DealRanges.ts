/*
 * Works out between which two values each editable field may lie, given the edit mode, order type
 * and side. Price limits are brought to the contract's price step and then cut to the digits
 * shown; amounts start from the limits that DealRisk calculates; totals multiply the two. The
 * uncut "origin" ranges exist so that totals are not built from figures already cut for display. A
 * field that does not apply in the current state gets the range from 0 to 0. The class adds
 * getters only, so a range follows from the deal's current figures and needs no refresh call.
 */
import { computed, makeObservable } from 'mobx'
import '@/core/numbers/builtinExtensions'
import { math } from '@/core/numbers/math'
import { parseStep } from '@/core/numbers/steps'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { memberOf, notNegative, parseFixedNum, parseNum } from '../raw'
import type { DealSources } from './DealContract'
import { DealRisk } from './DealRisk'

const {
  APPEND_MARGIN_TYPES,
  EDIT_MODE_TYPES,
  MARGIN_TYPES,
  ORDER_TYPES,
  PRICE_TYPES,
  SIDE_TYPES,
  STRATEGY_TYPES,
} = PERPETURL

export type Range = { min: number; max: number }

/**
 * Returned as the same object by many getters, so a caller must not change it.
 */
const none: Range = { min: 0, max: 0 }
/**
 * Brings both ends to the same number of digits.
 */
const cut = ({ min, max }: Range, digits: number): Range => ({
  min: parseFixedNum(min, digits),
  max: parseFixedNum(max, digits),
})

/** The lowest and highest value of every field that the user may edit. */
export class DealRanges extends DealRisk {
  constructor(sources: DealSources) {
    super(sources)
    // priceLimits is private, so TypeScript accepts it here only when it is named as a type
    // argument. Computed values are cached while observed, which matters because the ranges read
    // one another.
    makeObservable<this, 'priceLimits'>(this, {
      priceLimits: computed,
      rangeAmountMax: computed,
      rangeOriginPrice: computed,
      rangePrice: computed,
      rangeAmount: computed,
      rangeTotal: computed,
      rangeLeverage: computed,
      rangeAppendMargin: computed,
      rangeTriggerPriceTP: computed,
      rangeTriggerPriceSL: computed,
    })
  }

  get rangePriceMin() {
    return this.priceLimits.min
  }

  get rangePriceMax() {
    return this.priceLimits.max
  }

  /**
   * Both ends lie on the price step but are not yet cut to the digits of a field; rangeTotal
   * multiplies from here.
   */
  get rangeOriginPrice(): Range {
    return { min: this.stepped(this.rangePriceMin), max: this.stepped(this.rangePriceMax) }
  }

  get rangePrice(): Range {
    if (this.isOpen) {
      const isLimit = this.orderType === ORDER_TYPES.LIMIT
      const digits = isLimit
        ? this.precisionDealDetailOpenLimitPrice
        : this.precisionDealDetailOpenMarketPrice
      return cut(this.rangeOriginPrice, digits)
    }
    return this.isClose ? cut(this.rangeOriginPrice, this.precisionDealDetailCloseLimitPrice) : none
  }

  /**
   * The tightest limit wins: with 5 left for the user, 10 allowed per order and money for 2, the
   * result is 2. A close is bound by the order limit and by the amount held, and needs no free
   * money. While a position is edited there is no amount, hence 0.
   */
  get rangeAmountMax() {
    if (this.editMode === EDIT_MODE_TYPES.OPEN) {
      if (!this.isSignedIn) return this.guestMaxAmount
      return Math.min(this.maxUserAmount, this.maxDelegateAmount, this.maxAmount)
    }
    if (this.editMode !== EDIT_MODE_TYPES.CLOSE) return 0
    const most = Math.min(this.maxDelegateAmount, this.positionAmount)
    return parseFixedNum(most, this.precisionDealDetailCloseAmount)
  }

  get rangeOriginAmount(): Range {
    // The exchange's minimum counts contracts; the factor turns it into an amount. One contract at
    // a factor of 0.01 makes 0.01.
    const smallest = this.minDelegateNumNum * this.contractFactorNum
    const max = this.rangeAmountMax
    // A guest's range must not begin above its end. A user's may: the form then says what the smallest order is.
    return { min: this.isSignedIn ? smallest : Math.min(smallest, max), max }
  }

  get rangeAmount(): Range {
    if (this.isOpen) return cut(this.rangeOriginAmount, this.precisionDealDetailOpenAmount)
    return this.isClose ? cut(this.rangeOriginAmount, this.precisionDealDetailCloseAmount) : none
  }

  get rangeTotal(): Range {
    if (!this.isOpen && !this.isClose) return none
    const isLimit = this.orderType === ORDER_TYPES.LIMIT || this.orderType === ORDER_TYPES.LIEMIT_CLOSE
    // A limit order is valued at the price entered, brought to the price step, any other order at
    // the market price.
    const price = isLimit
      ? this.stepped(parseFixedNum(this.limitPrice, this.precisionDealDetailOpenLimitPrice))
      : parseFixedNum(this.marketPriceNum, this.precisionDealDetailOpenMarketPrice)
    const amount = this.rangeOriginAmount
    // The lower end pairs the lowest allowed price with the smallest amount, the upper end the
    // order's own price with the largest. With a lowest price of 90, a price of 100 and amounts
    // from 0.01 to 2, the totals run from 0.9 to 200. mul is no built-in number method; it depends
    // on the import of builtinExtensions.
    const totals = { min: this.rangeOriginPrice.min.mul(amount.min), max: price.mul(amount.max) }
    return cut(totals, this.precisionDealDetailOpenTotal)
  }

  get rangeLeverage(): Range {
    // A function, so that the tier is looked up only in the two modes that use it.
    const max = () => this.riskConfigByPositionTotalValue.maxUserLeverage
    if (this.editMode === EDIT_MODE_TYPES.OPEN) return { min: 1, max: max() }
    if (this.editMode !== EDIT_MODE_TYPES.POSITION) return none
    // The leverage of an isolated position can only go up.
    const lowest: Record<number, number> = {
      [MARGIN_TYPES.CROSS]: 1,
      [MARGIN_TYPES.ISOLATE]: this.risk.leverage,
    }
    // A margin type that is not in the table gets 0 as its lowest leverage.
    return { min: lowest[this.marginType] ?? 0, max: max() }
  }

  get rangeAppendMarginIncrease(): Range {
    return { min: 0, max: Math.min(Number(this.balance), this.positionMaxAddMarginNum) }
  }

  get rangeAppendMarginReduce(): Range {
    // A loss reduces what can be taken out, but a profit adds nothing. With 50 removable, a loss
    // of 20 leaves 30, a loss of 60 leaves 0 and a profit of 20 still leaves 50.
    return { min: 0, max: Math.max(0, this.positionMaxSubMarginNum + Math.min(0, this.calcProfitLoss)) }
  }

  get rangeAppendMargin(): Range {
    if (this.editMode !== EDIT_MODE_TYPES.POSITION) return none
    if (this.appendMarginType === APPEND_MARGIN_TYPES.ADD) return this.rangeAppendMarginIncrease
    return this.appendMarginType === APPEND_MARGIN_TYPES.REMOVE ? this.rangeAppendMarginReduce : none
  }

  get rangePositionPrice() {
    return {
      avgCostPrice: this.positionAvgCostPriceNum,
      liquidationPrice: this.positionLiquidationPriceNum,
    }
  }

  /**
   * A long side takes profit above its entry price and a short side below it. A new order is
   * measured from the price it would open at, a position from its average cost; the far end is ten
   * times, or a tenth of, the price it is taken from, or 0 for a new short.
   */
  get rangeTriggerPriceTP(): Range {
    const { avgCostPrice } = this.rangePositionPrice
    const { openPrice, marketPriceNum: last } = this
    return this.bySide({
      openLong: () => ({ min: openPrice, max: this.stepped(openPrice * 10) }),
      openShort: () => ({ min: 0, max: openPrice }),
      long: () => ({ min: avgCostPrice, max: this.stepped(last * 10) }),
      short: () => ({ min: this.stepped(last / 10), max: avgCostPrice }),
    })
  }

  /**
   * The mirror image of the take profit range. For an open position the far end is the liquidation
   * price; a new order has none yet, so its range runs to 0 or to ten times the opening price.
   */
  get rangeTriggerPriceSL(): Range {
    const { avgCostPrice, liquidationPrice } = this.rangePositionPrice
    const { openPrice } = this
    return this.bySide({
      openLong: () => ({ min: 0, max: openPrice }),
      openShort: () => ({ min: openPrice, max: this.stepped(openPrice * 10) }),
      long: () => ({ min: liquidationPrice, max: avgCostPrice }),
      short: () => ({ min: avgCostPrice, max: liquidationPrice }),
    })
  }

  get positionOrdersTakeProfitNum() {
    return this.planOrder(STRATEGY_TYPES.TAKE_PROFIT)
  }

  get positionOrdersStopLossNum() {
    return this.planOrder(STRATEGY_TYPES.STOP_LOSS)
  }

  /**
   * Mode and order type must agree. The fills in DealModes set them one after the other, and while
   * they disagree the price, amount and total ranges fall back to none.
   */
  private get isOpen() {
    return this.editMode === EDIT_MODE_TYPES.OPEN && this.isOpenOrder
  }

  private get isClose() {
    const isCloseOrder =
      this.orderType === ORDER_TYPES.LIEMIT_CLOSE || this.orderType === ORDER_TYPES.MARKET_CLOSE
    return this.editMode === EDIT_MODE_TYPES.CLOSE && isCloseOrder
  }

  private get openPrice() {
    return this.orderType === ORDER_TYPES.LIMIT ? this.limitPrice : this.marketPriceNum
  }

  /** Opening is bound to the mark price, closing to the last price. Closing a long position is a sale. */
  private get priceLimits(): Range {
    if ((!this.isOpen && !this.isClose) || !this.side) return none
    const last = this.marketPriceNum
    const closeDigits = this.precisionDealDetailCloseLimitPrice
    // Both ends are equal, so the price cannot be moved.
    if (this.orderType === ORDER_TYPES.MARKET_CLOSE) return cut({ min: last, max: last }, closeDigits)
    // Opening a long and closing a short are buys. For a short being closed both comparisons are
    // false, and false === false gives true.
    const isBuy = (this.side === SIDE_TYPES.LONG) === this.isOpen
    const below = isBuy ? this.openBuyLimitRateMinNum : this.openSellLimitRateMinNum
    const above = isBuy ? this.openBuyLimitRateMaxNum : this.openSellLimitRateMaxNum
    const price = this.isOpen ? this.flagPriceNum : last
    const digits = this.isOpen ? this.precisionDealDetailOpenLimitPrice : closeDigits
    // Exact, because it is cut: the exchange refuses a price that is one step beyond.
    const at = (share: number) => new math(1).plus(share).times(price).toNumber()
    return cut({ min: at(-below), max: at(above) }, digits)
  }

  private stepped(price: number) {
    return parseStep(price, this.minChangePriceNum)
  }

  /**
   * Takes functions so that only the range chosen is calculated. No side gives none, as does
   * closing; a side other than LONG counts as short.
   */
  private bySide(ranges: Record<'openLong' | 'openShort' | 'long' | 'short', () => Range>): Range {
    const isLong = this.side === SIDE_TYPES.LONG
    if (!this.side) return none
    if (this.editMode === EDIT_MODE_TYPES.OPEN) return isLong ? ranges.openLong() : ranges.openShort()
    if (this.editMode !== EDIT_MODE_TYPES.POSITION) return none
    return isLong ? ranges.long() : ranges.short()
  }

  /**
   * Gives undefined when no order of the strategy exists, which callers can tell apart from an
   * order whose trigger price is 0.
   */
  private planOrder(strategy: number) {
    const order = this.position.orders.find(({ strategyType }) => parseNum(strategyType) === strategy)
    return (
      order && {
        orderId: order.orderId ?? 0,
        priceType: memberOf(PRICE_TYPES, order.priceType),
        triggerPrice: notNegative(order.triggerPrice),
      }
    )
  }
}
