import { action, makeObservable, observableRef } from 'mobx'
import { merged, parseNum, picked, type Raw } from '../raw'
import { DealContract, type DealSources } from './DealContract'

const assetFields = ['accb', 'availableBalance', 'frozen', 'positionMargin', 'unrealisedPNL'] as const
const tierFields = ['maxUserLeverage', 'maxVolume', 'maintenanceMargins'] as const
const planOrderFields = ['orderId', 'strategyType', 'priceType', 'triggerPrice'] as const

export type RiskTier = Partial<Record<(typeof tierFields)[number], Raw>>
/** A take-profit or stop-loss order of a position. */
export type PlanOrder = Partial<Record<(typeof planOrderFields)[number], Raw>>

const noAssets: Record<(typeof assetFields)[number], Raw> = {
  accb: 0,
  availableBalance: 0,
  frozen: 0,
  positionMargin: 0,
  unrealisedPNL: 0,
}
const noPosition = {
  symbol: '' as Raw,
  positionId: '0' as Raw,
  side: '0' as Raw,
  marginType: 0 as Raw,
  liquidationPrice: '0' as Raw,
  avgCostPrice: '0' as Raw,
  closeOrderPrice: '0' as Raw,
  /** Contracts held, and those still free to close. */
  currentPosition: '0' as Raw,
  availPosition: '0' as Raw,
  mmr: 0 as Raw,
  r: 0 as Raw,
  margin: '0' as Raw,
  leverage: 0 as Raw,
  maxSubMargin: 0 as Raw,
  maxAddMargin: 0 as Raw,
}
type PositionFields = typeof noPosition
const positionFields = Object.keys(noPosition) as (keyof PositionFields)[]

const differ = (left: object | undefined, right: object, names: readonly string[]) =>
  names.some((name) => (left as never)?.[name] !== (right as never)[name])

/** The user's side of a contract: the account, the risk tiers, the leverage setting and the position. */
export class DealAccount extends DealContract {
  /** The last price. */
  marketPrice: Raw = '0'
  isUp?: boolean = false
  rate?: string = '0%'
  /** The display scales of the price and the base coin. */
  sysPriceCoinPrecision: Raw = 0
  sysBaseCoinPrecision: Raw = 0
  assets = noAssets
  /** The user's leverage for the contract, and the tiers by rising leverage. */
  risk = { leverage: 0, list: [] as RiskTier[] }
  position: PositionFields & { orders: PlanOrder[] } = { ...noPosition, orders: [] }

  constructor(sources: DealSources) {
    super(sources)
    makeObservable(this, {
      marketPrice: observableRef,
      isUp: observableRef,
      rate: observableRef,
      sysPriceCoinPrecision: observableRef,
      sysBaseCoinPrecision: observableRef,
      assets: observableRef,
      risk: observableRef,
      position: observableRef,
      updateRealTimeMarketPrice: action,
      updateSysCoinPrecision: action,
      updateAssets: action,
      updateRisks: action,
      updateRisk: action,
      updateRiskLeverage: action,
      updatePosition: action,
      forgetUser: action,
    })
  }

  /** Takes the given last price, or the one of the contract's quote row. */
  updateRealTimeMarketPrice(quote?: { marketPrice?: Raw; isUp?: boolean; rate?: string }) {
    const ticker = this.sources.quotes?.total[this.code]
    const { marketPrice, isUp, rate } = quote ?? { ...ticker, marketPrice: ticker?.price }
    this.marketPrice = marketPrice
    this.isUp = isUp
    this.rate = rate
  }

  updateSysCoinPrecision(scales: { sysPriceCoinPrecision?: Raw; sysBaseCoinPrecision?: Raw } = {}) {
    this.sysPriceCoinPrecision = scales.sysPriceCoinPrecision
    this.sysBaseCoinPrecision = scales.sysBaseCoinPrecision
  }

  updateAssets(record?: object) {
    this.assets = merged(this.assets, picked(record, assetFields))
  }

  /** Takes new tiers. A list that equals the first of the kept ones changes nothing. */
  updateRisks(list: unknown) {
    if (!Array.isArray(list)) return
    const tiers = list.map((tier) => picked(tier, tierFields))
    if (!tiers.some((tier, index) => differ(this.risk.list[index], tier, tierFields))) return
    tiers.sort((a, b) => parseNum(a.maxUserLeverage) - parseNum(b.maxUserLeverage))
    this.risk = { ...this.risk, list: tiers }
  }

  /** Takes the new figures of one known tier. */
  updateRisk({ maxUserLeverage, maxVolume, maintenanceMargins }: RiskTier = {}) {
    const { list } = this.risk
    const at = list.findIndex((tier) => tier.maxUserLeverage === maxUserLeverage)
    const known = list[at]
    if (!known) return
    const tier = merged(known, { maxVolume, maintenanceMargins })
    if (tier !== known)
      this.risk = { ...this.risk, list: list.map((kept, index) => (index === at ? tier : kept)) }
  }

  updateRiskLeverage(leverage: unknown) {
    this.risk = merged(this.risk, { leverage: Math.max(1, parseNum(leverage)) })
  }

  /** The next user's largest order must not come from this one's account. */
  forgetUser() {
    this.assets = noAssets
    this.position = { ...noPosition, orders: [] }
  }

  updatePosition(record?: object) {
    const given = (record as { orders?: PlanOrder[] })?.orders ?? []
    const { orders } = this.position
    const isSameCount = given.length === orders.length
    const fields = picked(record, positionFields)
    const isNew =
      !isSameCount ||
      differ(this.position, fields, positionFields) ||
      given.some((order, index) => differ(orders[index], order, planOrderFields))
    if (isNew) this.position = { ...fields, orders: isSameCount ? given.map(planOrderOf) : given }
  }
}

/** A plan order reduced to what the model reads of it. */
const planOrderOf = (order: PlanOrder): PlanOrder =>
  Object.fromEntries(planOrderFields.filter((name) => name in order).map((name) => [name, order[name]]))
