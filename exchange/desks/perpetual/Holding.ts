import BigNumber from 'bignumber.js'
import { type Contract, LONG, type Side } from './Contract'

export const CROSS = 1
export const ISOLATED = 2
export type MarginType = typeof CROSS | typeof ISOLATED

/** A take-profit or stop-loss order. It closes the whole position. */
export type Plan = {
  id: string
  /** 1 take-profit, 2 stop-loss. */
  strategyType: number
  /** 1 watches the last price, 2 the mark price. */
  priceType: number
  triggerPrice: string
  ctime: number
}

/** A position, from its first fill until it is closed, and then its record. */
export class Holding {
  /** In contracts. */
  size = new BigNumber(0)
  entry = new BigNumber(0)
  /** Margin of an isolated position beyond what its leverage requires. */
  extra = new BigNumber(0)
  plans: Plan[] = []
  /** Contracts reserved by limit close orders. */
  closing = new BigNumber(0)
  private most = new BigNumber(0)
  private closed = new BigNumber(0)
  private closedValue = new BigNumber(0)
  private earned = new BigNumber(0)
  private mtime: number

  constructor(
    readonly id: string,
    readonly contract: Contract,
    readonly side: Side,
    readonly marginType: MarginType,
    public leverage: number,
    private readonly ctime: number,
  ) {
    this.mtime = ctime
  }

  get sign() {
    return this.side === LONG ? 1 : -1
  }

  /** In the base coin. */
  get amount() {
    return this.size.times(this.contract.factor)
  }

  get notional() {
    return this.amount.times(this.entry)
  }

  /** A cross position also sets the fee of its close aside. */
  get margin() {
    const own = this.notional.div(this.leverage)
    return this.marginType === CROSS
      ? own.plus(this.notional.times(this.contract.takerFee))
      : own.plus(this.extra)
  }

  get profit() {
    return this.profitAt(this.contract.mark)
  }

  /** The maintenance margin, without the liquidation fee. */
  get maintenance() {
    return this.notional.times(this.contract.tierOf(this.leverage).maintenanceMargins)
  }

  profitAt(price: BigNumber) {
    return price.minus(this.entry).times(this.amount).times(this.sign)
  }

  /** The price at which the position's funds just cover the maintenance margin and the liquidation fee. */
  liquidationPrice(money: BigNumber) {
    const { liquidationFee } = this.contract
    const fixed = this.notional.times(this.sign).plus(this.maintenance).minus(money)
    return BigNumber.max(0, fixed.div(this.amount.times(this.sign - liquidationFee)))
  }

  add(contracts: BigNumber, price: BigNumber, now: number) {
    const size = this.size.plus(contracts)
    this.entry = this.size.times(this.entry).plus(contracts.times(price)).div(size)
    this.size = size
    this.most = BigNumber.max(this.most, size)
    this.mtime = now
  }

  take(contracts: BigNumber, price: BigNumber, profit: BigNumber, now: number) {
    this.extra = this.extra.times(this.size.minus(contracts)).div(this.size)
    this.size = this.size.minus(contracts)
    this.closed = this.closed.plus(contracts)
    this.closedValue = this.closedValue.plus(contracts.times(price))
    this.earned = this.earned.plus(profit)
    this.mtime = now
  }

  get wasReduced() {
    return this.closed.gt(0)
  }

  record(money: BigNumber, free: BigNumber) {
    const isCross = this.marginType === CROSS
    return {
      positionId: this.id,
      symbol: this.contract.symbol,
      side: String(this.side),
      marginType: this.marginType,
      currentPosition: this.size.toFixed(),
      availPosition: this.size.minus(this.closing).toFixed(),
      avgCostPrice: this.entry.toFixed(8),
      liquidationPrice: this.liquidationPrice(money).toFixed(8),
      closeOrderPrice: '0',
      margin: this.margin.toFixed(8),
      leverage: String(this.leverage),
      mmr: String(this.contract.tierOf(this.leverage).maintenanceMargins),
      r: String(this.contract.liquidationFee),
      maxAddMargin: isCross
        ? '0'
        : BigNumber.max(0, BigNumber.min(free, this.notional.minus(this.margin))).toFixed(8),
      maxSubMargin: isCross ? '0' : this.extra.toFixed(8),
      orders: this.plans.map(({ id, strategyType, priceType, triggerPrice }) => ({
        orderId: id,
        strategyType: String(strategyType),
        priceType: String(priceType),
        triggerPrice,
      })),
    }
  }

  closedRecord() {
    return {
      id: this.id,
      symbol: this.contract.symbol,
      side: String(this.side),
      unitQuantity: this.contract.factor.toFixed(),
      avgPrice: this.entry.toFixed(8),
      avgClosePrice: this.closedValue.div(this.closed).toFixed(8),
      closedVolume: this.closed.toFixed(),
      maxOpenInterest: this.most.toFixed(),
      pnl: this.earned.toFixed(8),
      status: this.size.isZero() ? 2 : 1,
      marginType: this.marginType,
      ctime: this.ctime,
      mtime: this.mtime,
    }
  }
}
