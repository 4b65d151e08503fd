import { action, computed, makeObservable, observableRef } from 'mobx'
import { type Marks, noMarks } from '../Marks'
import { merged, type Raw } from '../raw'

type Ticker = { price?: Raw; isUp?: boolean; rate?: string }

/** What an order model reads of the others. */
export type DealSources = {
  quotes?: { total: Record<string, Ticker | undefined> }
  /** The worth of the contract's positions and of its open orders. */
  getPositionOrderTotalValueByCode(code: string): { position?: number; order?: number }
  getPositionByCode(code: string): { currentPosition?: Raw } | undefined
  /** Profit and loss of all cross positions. */
  getCrossProfitLoss(): number
}

/** Fields whose key in a contract's configuration is another one. */
const configKeys: Record<string, string> = {
  id: 'code',
  code: 'contractCode',
  priceCoin: 'priceSymbol',
  baseCoin: 'baseSymbol',
  marginCoin: 'settleCoin',
}

/** One contract as the exchange describes it. All figures are kept as received. */
export class DealContract {
  contractType: Raw = 0
  brand = ''
  /** The lower-case symbol by which the server knows the contract; `code` is the upper-case one. */
  id = ''
  code = ''
  alias = ''
  priceCoin = ''
  baseCoin = ''
  marginCoin = ''
  /** How much of the base coin one contract is. */
  contractFactor: Raw = 0
  feeRateTaker: Raw = 0
  feeRateMaker: Raw = 0
  depthConfig = ''
  nextFundRateTime: Raw = 0
  /** Largest position, largest and smallest order, in contracts. */
  maxUserVolume: Raw = 0
  maxDelegateNum: Raw = 0
  minDelegateNum: Raw = 0
  minChangePrice: Raw = 0
  openBuyLimitRateMax: Raw = 0
  openBuyLimitRateMin: Raw = 0
  openSellLimitRateMax: Raw = 0
  openSellLimitRateMin: Raw = 0
  leverageLevel: Raw = 0
  maximumDelegation: Raw = 0
  pricePrecision: Raw = 0
  basePrecision: Raw = 0
  priceOrderPrecision: Raw = 0
  volumePrecision: Raw = 0
  currentPricePrecision: Raw = 0
  private marks = noMarks
  private readonly configured: string[]

  constructor(protected readonly sources: DealSources) {
    this.configured = Object.keys(this).filter((name) => !['sources', 'marks', 'configured'].includes(name))
    makeObservable<this, 'marks'>(this, {
      marks: observableRef,
      ...Object.fromEntries(this.configured.map((name) => [name, observableRef])),
      aliasPair: computed,
      updateConfig: action,
      updateTimingPerpInfo: action,
      updateRealTimePerpPrice: action,
    })
  }

  /** Takes in what a configuration record holds; the other fields keep their values. */
  updateConfig(record: object = {}) {
    const given = record as Record<string, never>
    for (const name of this.configured) {
      const value = given[configKeys[name] ?? name]
      if (value !== undefined) this[name as 'alias'] = value
    }
    const {
      flagPrice = this.flagPrice,
      indexPrice = this.indexPrice,
      fundRate = this.fundRate,
    }: Marks = record
    this.marks = merged(this.marks, { flagPrice, indexPrice, fundRate })
  }

  updateRealTimePerpPrice(marks: Marks = {}) {
    this.marks = marks
  }

  updateTimingPerpInfo(info: Partial<DealContract> = {}) {
    this.updateRealTimePerpPrice(info)
    this.nextFundRateTime = info.nextFundRateTime
  }

  /** The mark price. */
  get flagPrice() {
    return this.marks.flagPrice
  }

  get indexPrice() {
    return this.marks.indexPrice
  }

  get fundRate() {
    return this.marks.fundRate
  }

  /** "BTCUSDT" as "BTC/USDT". */
  get aliasPair() {
    return (this.alias ?? '').replace(/USDT$/, '/USDT')
  }
}
