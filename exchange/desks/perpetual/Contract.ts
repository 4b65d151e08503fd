import BigNumber from 'bignumber.js'
import type { Instrument } from '../../market/Instrument'

export const LONG = 1
export const SHORT = 2
export type Side = typeof LONG | typeof SHORT

/** How much of the base coin one contract is. */
const factors: Record<string, string> = {
  BTC: '0.001',
  ETH: '0.01',
  SOL: '0.1',
  LTC: '0.1',
  LINK: '0.25',
  XRP: '10',
  ADA: '10',
  DOG: '100',
}

/** As a position's value rises, the maximum leverage falls and the maintenance margin grows. */
const tiers = [
  { maxUserLeverage: 100, maxVolume: 50000, maintenanceMargins: 0.004 },
  { maxUserLeverage: 50, maxVolume: 250000, maintenanceMargins: 0.01 },
  { maxUserLeverage: 20, maxVolume: 1000000, maintenanceMargins: 0.025 },
  { maxUserLeverage: 10, maxVolume: 5000000, maintenanceMargins: 0.05 },
  { maxUserLeverage: 5, maxVolume: 20000000, maintenanceMargins: 0.1 },
]

/** A perpetual contract: its terms and current prices. */
export class Contract {
  readonly takerFee = 0.0006
  readonly makerFee = 0.0002
  /** Charged on the value of a liquidated position. */
  readonly liquidationFee = 0.005
  readonly smallestOrder = 1
  readonly largestOrder = 100000
  readonly largestPosition = 300000
  /** How far an order's price may be below and above the reference price, for buys and for sells. */
  readonly bands = { [LONG]: [0.5, 0.05], [SHORT]: [0.05, 0.5] } as const
  /** How far the mark price is from the last price. */
  premium = 0.0001
  fundRate = 0.0001

  constructor(readonly instrument: Instrument) {}

  get code() {
    return this.instrument.product.contractCode
  }

  get symbol() {
    return this.code.toLowerCase()
  }

  get factor() {
    return new BigNumber(factors[this.instrument.product.base] ?? '1')
  }

  get digits() {
    return this.instrument.product.priceDigit
  }

  get step() {
    return new BigNumber(10).pow(-this.digits)
  }

  get last() {
    return new BigNumber(this.instrument.price)
  }

  get mark() {
    return this.last.times(1 + this.premium).dp(this.digits)
  }

  /** Where an order of this side fills at once. */
  bestFor(side: Side) {
    const { instrument } = this
    return new BigNumber(instrument.priceText(side === LONG ? instrument.bestAsk : instrument.bestBid))
  }

  get tiers() {
    return tiers
  }

  /** The tier that a leverage falls into. */
  tierOf(leverage: number) {
    return tiers.filter(({ maxUserLeverage }) => maxUserLeverage >= leverage).at(-1) ?? tiers[0]!
  }

  /** The highest leverage for a position of this value. */
  highestLeverage(notional: BigNumber) {
    return (tiers.find(({ maxVolume }) => notional.lte(maxVolume)) ?? tiers.at(-1)!).maxUserLeverage
  }

  names() {
    const { base, currency } = this.instrument.product
    return { symbol: this.symbol, alias: `${base}${currency}` }
  }

  detail() {
    const { base, currency } = this.instrument.product
    const { digits } = this
    return {
      ...this.names(),
      contractType: 2,
      priceSymbol: currency,
      baseSymbol: base,
      settleCoin: currency,
      contractFactor: this.factor.toFixed(),
      feeRateTaker: String(this.takerFee),
      feeRateMaker: String(this.makerFee),
      depthConfig: [0, 1, 2].map((coarser) => this.step.shiftedBy(coarser).toFixed()).join(','),
      maxUserVolume: this.largestPosition,
      maxDelegateNum: this.largestOrder,
      minDelegateNum: this.smallestOrder,
      minChangePrice: this.step.toFixed(),
      openBuyLimitRateMin: this.bands[LONG][0],
      openBuyLimitRateMax: this.bands[LONG][1],
      openSellLimitRateMin: this.bands[SHORT][0],
      openSellLimitRateMax: this.bands[SHORT][1],
      leverageLevel: tiers[0]!.maxUserLeverage,
      maximumDelegation: 200,
      pricePrecision: digits + 1,
      basePrecision: 4,
      priceOrderPrecision: digits,
      volumePrecision: 0,
      currentPricePrecision: digits,
    }
  }

  prices() {
    return {
      indexPrice: this.last.toFixed(this.digits),
      fundRate: String(this.fundRate),
    }
  }
}
