import '@/core/numbers/builtinExtensions'
import { computed, makeObservable, override } from 'mobx'
import { api } from '@/core/net/api/api'
import type { Fields } from '@/core/net/encoding'
import { type Decimal, math } from '@/core/numbers/math'
import { PERPETURL } from '@/core/PERPETURL'
import type { PlanOrder } from '../deal/DealAccount'
import type { LivePrices } from '../Item'
import { parseNum, type Raw } from '../raw'
import { codeOf, type ListSources } from './LiveList'
import { LoadedList } from './LoadedList'

/** A position as the server sends it. */
export type PositionRecord = {
  positionId: string
  symbol: string
  /** "1" long, "2" short. */
  side: Raw
  marginType: Raw
  /** Contracts held, and those that no close order has taken yet. */
  currentPosition: Raw
  availPosition: Raw
  avgCostPrice: Raw
  liquidationPrice: Raw
  closeOrderPrice?: Raw
  margin: Raw
  leverage: Raw
  /** The rates of the maintenance margin and of the fee for a liquidation. */
  mmr: Raw
  r: Raw
  maxAddMargin: Raw
  maxSubMargin: Raw
  orders?: PlanOrder[]
}
type Figures = {
  /** The size in the base coin. */
  amount: number
  profitLoss: number
  cost: number
  /** Profit in percent of the cost. */
  retrunOnEquity: number
  aliasPair?: string[]
}
type ParsedPosition = PositionRecord & Partial<LivePrices> & Figures
export type PublishedPosition = ParsedPosition & { readonly marginRatio: number }

/** What all cross positions together need and have. */
type CrossAccount = {
  maintainMargin: number
  liqFee: number
  margin: number
  profitLoss: number
  avaliableBalance: Decimal
}

const usd = api.perpetual.usd
const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0)

/** What must stay behind a position, and what its liquidation would cost. */
const needsOf = ({ avgCostPrice, mmr, liquidationPrice, r }: PositionRecord, amount: number) => ({
  maintainMargin: amount * parseNum(avgCostPrice) * parseNum(mmr),
  liqFee: amount * parseNum(liquidationPrice) * parseNum(r),
})

/** How much of what stands behind a position its needs take, in percent; at 100 it is liquidated. */
function isolatedRatio(position: ParsedPosition) {
  const { maintainMargin, liqFee } = needsOf(position, position.amount)
  return ((maintainMargin + liqFee) / (parseNum(position.margin) + position.profitLoss)) * 100
}

function crossRatio({ margin: own }: ParsedPosition, account: CrossAccount) {
  const { avaliableBalance, margin, profitLoss, maintainMargin, liqFee } = account
  const equity = avaliableBalance.toNumber() - Math.min(0, parseNum(own)) + margin + profitLoss
  return ((maintainMargin + liqFee) / equity) * 100
}

/** The user's open positions, with everything that follows from the live prices. */
export class Position extends LoadedList<PositionRecord, ParsedPosition> {
  constructor(engine: ListSources) {
    super(engine)
    makeObservable<this, 'crossRows' | 'crossNeeds'>(this, {
      data: override,
      crossRows: computed,
      crossNeeds: computed,
      marginRatioPartial: computed,
    })
  }

  /** Every cross position's price moves the ratio of all of them; an isolated position's row stays as it was. */
  override get data(): readonly PublishedPosition[] {
    const account = this.marginRatioPartial
    return this.published.map((row, index) => {
      const position = row.get()
      if (!this.getMarginType(position)) return position as PublishedPosition
      const { amount, profitLoss, cost, retrunOnEquity } = position
      const marginRatio = crossRatio(position, account)
      return this.rowOf(this.rawData[index]!, { amount, profitLoss, cost, retrunOnEquity, marginRatio })
    })
  }

  getMarginType({ marginType }: Pick<PositionRecord, 'marginType'>) {
    return parseNum(marginType) === PERPETURL.MARGIN_TYPES.CROSS
  }

  getPositionByCode = (code: string) => this.rawData.find((record) => codeOf(record) === code)

  /** The worth of a contract's positions at their entry prices. */
  getPositionTotalValueByCode = (code: string) =>
    sum(
      this.rawData
        .filter((record) => codeOf(record) === code)
        .map((record) => this.sizeOf(record) * parseNum(record.avgCostPrice)),
    )

  /** The position with its figures, all but the margin ratio. */
  parseData(record: PositionRecord): ParsedPosition {
    const code = codeOf(record)
    const live = this.live(code)
    const mark = parseNum(live?.flagPrice)
    const leverage = parseNum(record.leverage)
    const amount = parseNum(record.currentPosition).mul(this.factorOf(code))
    // Exact, because screens cut it: a profit of 2.69 must not show as 2.68.
    const gain = new math(mark).minus(parseNum(record.avgCostPrice)).times(amount).toNumber()
    const profitLoss = String(record.side) === '1' ? gain : 0 - gain
    const crossCost = leverage ? amount.mul(mark) / leverage : 0
    const cost = this.getMarginType(record) ? crossCost : parseNum(record.margin)
    const retrunOnEquity = cost ? (profitLoss / cost) * 100 : 0
    return this.rowOf(record, {
      amount,
      profitLoss,
      cost,
      retrunOnEquity,
    })
  }

  getParseData(record: PositionRecord, account: CrossAccount = this.marginRatioPartial): PublishedPosition {
    const position = this.parseData(record)
    const isCross = this.getMarginType(record)
    const marginRatio = isCross ? crossRatio(position, account) : isolatedRatio(position)
    return Object.assign(position, { marginRatio })
  }

  get marginRatioPartial(): CrossAccount {
    const { accb, frozen } = this.engine.funds.accounts.USDT
    return {
      ...this.crossNeeds,
      profitLoss: sum(this.crossRows.map((row) => row.get().profitLoss)),
      avaliableBalance: new math(accb).minus(frozen).minus(this.crossNeeds.margin),
    }
  }

  /** Closes a position, or a part of it. */
  revoke(fields: Fields) {
    return usd.dropPosition(fields)
  }

  revokeAll() {
    return usd.dropPositionAll()
  }

  async setPositionMargin(change: Parameters<typeof usd.pushPositionMargin>[0]): Promise<void> {
    await usd.pushPositionMargin(change)
  }

  /** Creates take-profit and stop-loss orders. */
  setConditionBatchOrder(orders: Fields[]) {
    return usd.pushConditionBatchOrder(orders)
  }

  updateConditionOrder(order: Fields) {
    return usd.updateConditionOrder(order)
  }

  protected request() {
    return usd.fetchPosition()
  }

  protected override publish(record: PositionRecord) {
    const position = this.parseData(record)
    const isCross = this.getMarginType(record)
    return isCross ? position : Object.assign(position, { marginRatio: isolatedRatio(position) })
  }

  private get crossRows() {
    return this.published.filter((_, index) => this.getMarginType(this.rawData[index]!))
  }

  /** The part of the cross account that no price moves. */
  private get crossNeeds() {
    const cross = this.rawData.filter((record) => this.getMarginType(record))
    const needs = cross.map((record) => needsOf(record, this.sizeOf(record)))
    return {
      maintainMargin: sum(needs.map(({ maintainMargin }) => maintainMargin)),
      liqFee: sum(needs.map(({ liqFee }) => liqFee)),
      margin: sum(cross.map(({ margin }) => parseNum(margin))),
    }
  }

  private sizeOf(record: PositionRecord) {
    return parseNum(record.currentPosition) * this.factorOf(codeOf(record))
  }
}
