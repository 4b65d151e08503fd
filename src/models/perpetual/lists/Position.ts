import { computed, makeObservable, override } from 'mobx'
import { api } from '@/core/net/api/api'
import type { PositionRecord } from '@/core/net/api/perpetualAnswers'
import type {
  CloseOrder,
  MarginChange,
  PositionTrigger,
  TriggerChange,
} from '@/core/net/api/perpetualRequests'
import { exactDifference, exactProduct } from '@/core/numbers/exact'
import { PERPETURL } from '@/core/PERPETURL'
import type { LivePrices } from '../Item'
import { parseNum } from '../raw'
import { codeOf, type ListSources } from './LiveList'
import { LoadedList } from './LoadedList'

export type { PositionRecord }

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
  avaliableBalance: number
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
  const equity = avaliableBalance - Math.min(0, parseNum(own)) + margin + profitLoss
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
    return this.published.map((row) => {
      const position = row.get()
      if (!this.getMarginType(position)) return position as PublishedPosition
      return { ...position, marginRatio: crossRatio(position, account) }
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
    const amount = exactProduct(parseNum(record.currentPosition), this.factorOf(code))
    // Exact, because screens cut it: a profit of 2.69 must not show as 2.68.
    const gain = exactProduct(exactDifference(mark, parseNum(record.avgCostPrice)), amount)
    const profitLoss = String(record.side) === '1' ? gain : 0 - gain
    const crossCost = leverage ? exactProduct(amount, mark) / leverage : 0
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
      avaliableBalance: exactDifference(exactDifference(accb, frozen), this.crossNeeds.margin),
    }
  }

  /** Closes a position, or a part of it. */
  revoke(fields: CloseOrder) {
    return usd.dropPosition(fields)
  }

  revokeAll() {
    return usd.dropPositionAll()
  }

  async setPositionMargin(change: MarginChange): Promise<void> {
    await usd.pushPositionMargin(change)
  }

  /** Creates take-profit and stop-loss orders. */
  setConditionBatchOrder(orders: PositionTrigger[]) {
    return usd.pushConditionBatchOrder(orders)
  }

  updateConditionOrder(order: TriggerChange) {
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
