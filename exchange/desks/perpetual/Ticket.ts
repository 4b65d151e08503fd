import BigNumber from 'bignumber.js'
import type { Contract, Side } from './Contract'
import type { Holding } from './Holding'

export const LIMIT = 1
export const MARKET = 2
export const LIQUIDATION = 3
export const LIMIT_CLOSE = 4
export const MARKET_CLOSE = 5

/** A take-profit or stop-loss attached to an opening order. */
export type Attached = { strategyType: number; priceType: number; triggerPrice: string }

/** A limit order that waits for its price, to open a position or to close one. */
export class Ticket {
  constructor(
    readonly id: string,
    readonly contract: Contract,
    /** The side of the position that it opens or closes. */
    readonly side: Side,
    readonly price: BigNumber,
    readonly volume: BigNumber,
    readonly leverage: number,
    readonly attached: Attached[],
    readonly closes: Holding | undefined,
    readonly ctime: number,
  ) {}

  get notional() {
    return this.price.times(this.volume).times(this.contract.factor)
  }

  /** The margin plus the opening and closing fees. */
  get held() {
    if (this.closes) return new BigNumber(0)
    return this.notional.div(this.leverage).plus(this.notional.times(2 * this.contract.takerFee))
  }

  record() {
    const { closes, side } = this
    return {
      orderId: this.id,
      symbol: this.contract.symbol,
      side: String(closes ? 3 - side : side),
      orderType: 1,
      volume: this.volume.toFixed(),
      dealVolume: '0',
      price: this.price.toFixed(),
      avgPrice: '0',
      preConditionOrders: this.attached.map(({ strategyType, triggerPrice }) => ({
        strategyType: String(strategyType),
        triggerPrice,
      })),
      ctime: this.ctime,
      mtime: this.ctime,
    }
  }
}
