import { action, makeObservable, observableRef } from 'mobx'
import { Cache } from '@/core/engine/Cache'
import type { Raw } from './raw'

const lifetime = 300000

/** The user's settings for a contract. */
export type Setting = { leverage?: Raw; marginType?: Raw }

/** A contract's configuration: what the server lists, and what the engine adds to it. */
export type ContractConfig = {
  /** The lower-case symbol; `contractCode` is the upper-case code. */
  symbol: string
  code: string
  contractCode: string
  name: string
  alias: string
  priceSymbol: string
  baseSymbol: string
  contractFactor: Raw
  currentPricePrecision: Raw
  depthConfig: string
  flagPrice: Raw
  indexPrice: Raw
  fundRate: Raw
  nextFundRateTime: Raw
  setting: Setting
  risk: Record<string, unknown>[]
}

/** A contract's current prices, as the servers sent them. */
export type LivePrices = Pick<Partial<ContractConfig>, 'flagPrice' | 'fundRate' | 'indexPrice'> & {
  /** The last price. */
  marketPrice: Raw
}

/** One contract. Unlike its configuration, its names have the upper-case code in `code`. */
export class Item extends Cache<Partial<ContractConfig>> {
  readonly name: string
  contractUpdating = false
  /** The part of the configuration that the user's lists are calculated from. */
  contractFactor: Raw = undefined
  marginType: Raw = undefined
  live: LivePrices = { marketPrice: 0 }
  /** The number of the frame or the request that brought the mark price. */
  markTurn = 0

  constructor(
    readonly contractCode: string,
    readonly alias = '',
    readonly code = '',
  ) {
    super(contractCode)
    this.name = code.replace(/[^a-z\d]/gi, '')
    makeObservable<this, 'publish'>(this, {
      contractFactor: observableRef,
      marginType: observableRef,
      live: observableRef,
      setMarkPrice: action,
      setMarketPrice: action,
      publish: action,
    })
  }

  /** Whether the configuration must be fetched. */
  async shouldUpdate() {
    if (!(await this.cache)) return true
    const isStale = !(Date.now() - (this.lastUpdateTimeForContract ?? 0) <= lifetime)
    return isStale && !this.contractUpdating
  }

  override setConfig(record: Partial<ContractConfig>) {
    const isMerged = super.setConfig(record)
    this.contractUpdating = false
    this.publish()
    return isMerged
  }

  /** A fast path of `setConfig` for these three fields, which arrive many times a second. */
  setMarkPrice(flagPrice: Raw, indexPrice: Raw, fundRate: Raw) {
    const { config, live } = this
    if (flagPrice === live.flagPrice && fundRate === live.fundRate && indexPrice === live.indexPrice) return
    config.flagPrice = flagPrice
    config.indexPrice = indexPrice
    config.fundRate = fundRate
    this.live = { marketPrice: live.marketPrice, flagPrice, fundRate, indexPrice }
  }

  setMarketPrice(marketPrice: Raw) {
    if (marketPrice !== this.live.marketPrice) this.live = { ...this.live, marketPrice }
  }

  private publish() {
    const { contractFactor, setting, flagPrice, fundRate, indexPrice } = this.config
    this.contractFactor = contractFactor
    this.marginType = setting?.marginType
    this.setMarkPrice(flagPrice, indexPrice, fundRate)
  }
}
