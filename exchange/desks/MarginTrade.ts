/*
 * Holds one margin position and does its arithmetic: fee, notional, gain, the trigger a price sets
 * off, and the row shown to the client. It moves no money and changes no state after construction;
 * the desk sets `opening`, `closing` and `isRevoked`, and the getters derive the stage from them.
 * Figures are computed from the ticket at each read, so they follow when the desk changes margin
 * or leverage.
 */
import BigNumber from 'bignumber.js'
import { coinByCode } from '../market/coins'
import { chargeUnit } from '../market/configs'
import type { Product } from '../market/products'
import type { User } from '../Users'

/**
 * Rounds toward zero, so a loss is cut to the coin's decimals just as a gain is.
 */
export const cents = (amount: BigNumber) => amount.dp(coinByCode.get('USDT')!.scale, BigNumber.ROUND_DOWN)

/**
 * The rate is in thousandths of the notional: a rate of 0.5 on 1000 costs 0.5 USDT.
 */
export const feeOf = (product: Product, notional: BigNumber) =>
  cents(notional.times(chargeUnit(product).chargeUnitList[1]!).div(1000))

/** Why a position was closed, in English and Chinese. */
const endings = {
  user: ['Closed', '平仓'],
  profit: ['Take Profit', '止盈'],
  loss: ['Stop Loss', '止损'],
  liquidation: ['Liquidated', '强平'],
} as const
export type Ending = keyof typeof endings

export type MarginTicket = {
  product: Product
  isDemo: boolean
  isCross: boolean
  isBuy: boolean
  isOvernight: boolean
  margin: BigNumber
  lever: BigNumber
  volume: BigNumber
  /** Ratios of the margin, both above 0; 0 is none. */
  stopLoss: BigNumber
  stopProfit: BigNumber
  /** The limit of an order that waits for its price. */
  limit?: BigNumber
}

/** A margin position from its order to its end. */
export class MarginTrade {
  readonly fee: BigNumber
  /**
   * Absent until the order is filled. `quantity` and `gainAt` need it and fail on a pending order.
   */
  opening?: { price: BigNumber; time: number }
  closing?: { price: BigNumber; time: number; income: BigNumber; ending: Ending }
  isRevoked = false

  constructor(
    readonly id: string,
    readonly user: User,
    readonly ticket: MarginTicket,
    readonly orderTime: number,
  ) {
    // The whole account can be the margin: the fee then takes what is left.
    const left = BigNumber.max(0, this.balances.free('USDT').minus(ticket.margin))
    // With 101 free and a margin of 100, a fee of 2 is cut to 1. The fee is fixed here, so it must
    // be worked out before the margin is frozen.
    this.fee = BigNumber.min(feeOf(ticket.product, this.notional), left)
  }

  get isPending() {
    return !this.opening && !this.isRevoked
  }

  get isOpen() {
    return !!this.opening && !this.closing
  }

  get isCrossOpen() {
    return this.isOpen && this.ticket.isCross
  }

  get notional() {
    return this.ticket.margin.times(this.ticket.lever)
  }

  get balances() {
    return this.ticket.isDemo ? this.user.demo : this.user.margin
  }

  /** The profit per unit of price change. */
  get quantity() {
    // Negative for a sale, which gains when the price falls.
    return this.notional.div(this.opening!.price).times(this.ticket.isBuy ? 1 : -1)
  }

  gainAt(price: BigNumber.Value) {
    const { price: start } = this.opening!
    const move = new BigNumber(price).minus(start).times(this.ticket.isBuy ? 1 : -1)
    // The division comes last so that its rounding is not multiplied. A purchase at 100 with a
    // notional of 1000 gains 3 × 1000 / 100 = 30 when the price reaches 103.
    return move.times(this.notional).div(start)
  }

  /** The trigger that a price sets off. Without a stop an isolated position ends when its margin is gone. */
  endingAt(price: string): Ending | undefined {
    const { margin, stopLoss, stopProfit, isCross } = this.ticket
    const gain = this.gainAt(price)
    // The stops are ratios of the margin: with a margin of 200 and a `stopLoss` of 0.5, a gain of
    // -100 or worse ends the position.
    if (stopLoss.gt(0) && gain.lte(margin.times(stopLoss).negated())) return 'loss'
    if (stopProfit.gt(0) && gain.gte(margin.times(stopProfit))) return 'profit'
    // A cross position gets no liquidation here, because that depends on the whole account; the
    // desk tests it through `cover`.
    return !isCross && gain.lte(margin.negated()) ? 'liquidation' : undefined
  }

  row(price: string, language: string) {
    const { product, isBuy, isCross, isOvernight, margin, lever, volume, stopLoss, stopProfit, limit } =
      this.ticket
    // The stage decides the fields. A pending order shows its limit as both prices, an open one
    // adds its opening time, and a closed one its closing price, income and reason. `tradeTime` is
    // the time of the latest stage reached.
    const { opening, closing } = this
    return {
      id: this.id,
      commodityCode: product.code,
      contractCode: product.contractCode,
      currency: product.currency,
      priceDigit: product.priceDigit,
      isBuy,
      lever: lever.toNumber(),
      margin: margin.toNumber(),
      volume: volume.toNumber(),
      serviceCharge: this.fee.toNumber(),
      deferFee: 0.1,
      tradeMode: isOvernight ? 'T+D' : 'T+0',
      stopLoss: cents(margin.times(stopLoss)).negated().toNumber(),
      stopProfit: cents(margin.times(stopProfit)).toNumber(),
      stopLossBegin: 0,
      stopProfitBegin: 0,
      marginType: isCross ? 3 : 1,
      price: Number(opening ? price : limit),
      opPrice: Number(opening?.price ?? limit),
      tradeTime: closing?.time ?? opening?.time ?? this.orderTime,
      ...(opening && { time: opening.time, deferDays: 0 }),
      ...(closing && {
        cpPrice: closing.price.toNumber(),
        income: closing.income.toNumber(),
        luckyDeduction: 0,
        closeSource: endings[closing.ending][language.startsWith('zh') ? 1 : 0],
      }),
    }
  }
}
