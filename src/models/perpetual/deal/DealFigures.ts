import { computed, makeObservable } from 'mobx'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, math } from '@/core/numbers/math'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { DealSources } from './DealContract'
import { DealPrecisions } from './DealPrecisions'

const { EDIT_MODE_TYPES, MARGIN_TYPES, ORDER_TYPES, SIDE_TYPES } = PERPETURL

/** Money figures of the order being entered and of the position being edited. */
export class DealFigures extends DealPrecisions {
  constructor(sources: DealSources) {
    super(sources)
    makeObservable(this, { balance: computed, calcDelegateTotalValue: computed })
  }

  /** What the account has left to trade with: a running loss lowers it, a running profit doesn't raise it. */
  get balance() {
    const { accb, positionMargin, frozen, unrealisedPNL } = this.assets
    const loss = math.min(0, decimalOf(unrealisedPNL))
    const left = decimalOf(accb).minus(decimalOf(positionMargin)).minus(decimalOf(frozen)).plus(loss)
    return numRoundToStr(left, '0', this.precisionDealDetailOpenAvailableBalance)
  }

  get isBalanceZero() {
    return Number(this.balance) === 0
  }

  /** The position being edited, in the base coin. */
  get positionAmount() {
    return this.positionCurrentPositionNum * this.contractFactorNum
  }

  /** The worth of a new order. A sale counts at the last price when that is higher, as it would fill there. */
  get calcDelegateTotalValue() {
    if (this.editMode !== EDIT_MODE_TYPES.OPEN || !this.side) return 0
    if (this.orderType === ORDER_TYPES.MARKET) return this.marketPriceNum * this.amount
    if (this.orderType !== ORDER_TYPES.LIMIT) return 0
    const isLong = this.side === SIDE_TYPES.LONG
    return (isLong ? this.limitPrice : Math.max(this.limitPrice, this.marketPriceNum)) * this.amount
  }

  get calcMargin() {
    const { leverage } = this
    if (this.editMode === EDIT_MODE_TYPES.OPEN) return leverage ? this.calcDelegateTotalValue / leverage : 0
    if (this.editMode !== EDIT_MODE_TYPES.POSITION) return 0
    if (this.marginType === MARGIN_TYPES.ISOLATE) return this.positionMarginNum + this.appendMargin
    if (this.marginType !== MARGIN_TYPES.CROSS) return 0
    const value = this.positionAmount * this.positionAvgCostPriceNum
    return (leverage ? value / leverage : 0) + value * this.feeRateTakerNum
  }

  get calcFee() {
    return this.calcDelegateTotalValue * this.feeRateTakerNum
  }

  get calcPositionTotalValue() {
    return this.editMode === EDIT_MODE_TYPES.POSITION ? this.calcMargin * this.leverage : 0
  }

  get calcProfitLoss() {
    return this.profitAt(this.flagPriceNum)
  }

  /** Without a take-profit price a long position has none to show. */
  get calcEstimateProfit() {
    const { triggerPrice } = this.takeProfit
    return !triggerPrice && this.side === SIDE_TYPES.LONG ? 0 : this.profitAt(triggerPrice)
  }

  get calcEstimateLoss() {
    const { triggerPrice } = this.stopLoss
    return !triggerPrice && this.side === SIDE_TYPES.SHORT ? 0 : this.profitAt(triggerPrice)
  }

  /** Exact, because screens cut it: a profit of 2.69 must not show as 2.68. */
  private profitAt(price: number) {
    if (this.editMode !== EDIT_MODE_TYPES.POSITION) return 0
    const gain = new math(price).minus(this.positionAvgCostPriceNum).times(this.positionAmount).toNumber()
    return this.side === SIDE_TYPES.SHORT ? 0 - gain : this.side && gain
  }
}
