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
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { LivePrices } from '../Item'
import { parseNum } from '../raw'
import { codeOf, type ListSources } from './LiveList'
import { LoadedList } from './LoadedList'

export type { PositionRecord }

/** All but the size are NaN until the prices that they need are known, and the margin ratio also the account's money. */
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
type PublishedPosition = ParsedPosition & { readonly marginRatio: number }

/** The totals of all cross positions. */
type CrossAccount = {
  maintainMargin: number
  liqFee: number
  margin: number
  profitLoss: number
  avaliableBalance: number
}

const usd = api.perpetual.usd
const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0)

/** A position's maintenance margin and liquidation fee. */
const requirementsOf = ({ avgCostPrice, mmr, liquidationPrice, r }: PositionRecord, amount: number) => ({
  maintainMargin: amount * parseNum(avgCostPrice) * parseNum(mmr),
  liqFee: amount * parseNum(liquidationPrice) * parseNum(r),
})

const unpriced = {
  ...({
    marketPrice: undefined,
    flagPrice: undefined,
    fundRate: undefined,
    indexPrice: undefined,
  } as LivePrices),
  profitLoss: 0,
  cost: 0,
  retrunOnEquity: 0,
  marginRatio: 0,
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
    makeObservable<this, 'published' | 'crossRows' | 'crossRequirements'>(this, {
      published: override,
      data: override,
      crossRows: computed,
      crossRequirements: computed,
      marginRatioPartial: computed,
    })
  }

  /** Every cross position's price moves the ratio of all of them; an isolated position's row stays as it was. */
  override get data(): readonly PublishedPosition[] {
    const account = this.marginRatioPartial
    return this.published.map((row) => {
      const position = row.get()
      if (!this.getMarginType(position)) return position
      return { ...position, marginRatio: crossRatio(position, account) }
    })
  }

  getMarginType({ marginType }: Pick<PositionRecord, 'marginType'>) {
    return parseNum(marginType) === PERPETURL.MARGIN_TYPES.CROSS
  }

  getPositionByCode = (code: string) => this.rawData.find((record) => codeOf(record) === code)

  /** The value of a contract's positions at their entry prices. */
  getPositionTotalValueByCode = (code: string) =>
    sum(
      this.rawData
        .filter((record) => codeOf(record) === code)
        .map((record) => this.sizeOf(record) * parseNum(record.avgCostPrice)),
    )

  /** The position with its figures, all but the margin ratio. */
  parseData(record: PositionRecord): ParsedPosition {
    return this.priced(this.termsOf(record))
  }

  getParseData(record: PositionRecord, account: CrossAccount = this.marginRatioPartial): PublishedPosition {
    const position = this.priced(this.termsOf(record))
    if (this.getMarginType(record)) position.marginRatio = crossRatio(position, account)
    return position
  }

  get marginRatioPartial(): CrossAccount {
    const { hasFunds, funds } = this.engine
    const { accb, frozen } = funds.accounts.USDT
    const balance = exactDifference(exactDifference(accb, frozen), this.crossRequirements.margin)
    return {
      ...this.crossRequirements,
      profitLoss: sum(this.crossRows.map((row) => row.get().profitLoss)),
      avaliableBalance: hasFunds ? balance : Number.NaN,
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

  /** Figures that don't depend on prices are calculated once per record. */
  protected override get published() {
    return this.rawData.map((record) => {
      const terms = computed(() => this.termsOf(record))
      return computed(() => this.priced(terms.get()))
    })
  }

  private termsOf(record: PositionRecord) {
    const code = codeOf(record)
    const amount = exactProduct(parseNum(record.currentPosition), this.factorOf(code))
    const { maintainMargin, liqFee } = requirementsOf(record, amount)
    return {
      code,
      entry: parseNum(record.avgCostPrice),
      leverage: parseNum(record.leverage),
      margin: parseNum(record.margin),
      required: maintainMargin + liqFee,
      isLong: String(record.side) === '1',
      isCross: this.getMarginType(record),
      // Copying is much faster when the object already has every field.
      blank: { ...record, ...unpriced, amount, aliasPair: this.getAliasPair(code) },
    }
  }

  private priced({
    code,
    entry,
    leverage,
    margin,
    required,
    isLong,
    isCross,
    blank,
  }: ReturnType<Position['termsOf']>) {
    const row = Object.assign({ ...blank }, this.live(code))
    // A contract that is no longer listed has neither a price nor a size, and counts 0.
    const mark = parseNum(row.flagPrice) || (row.amount ? Number.NaN : 0)
    // Exact, because screens cut it: a profit of 2.69 must not show as 2.68.
    const gain = exactProduct(exactDifference(mark, entry), row.amount)
    row.profitLoss = isLong ? gain : 0 - gain
    if (!isCross) row.cost = margin
    else if (leverage) row.cost = exactProduct(row.amount, mark) / leverage
    row.retrunOnEquity = row.cost === 0 ? 0 : (row.profitLoss / row.cost) * 100
    // Required margin in percent of the position's funds; at 100 it is liquidated.
    if (!isCross) row.marginRatio = (required / (margin + row.profitLoss)) * 100
    return row
  }

  private get crossRows() {
    return this.published.filter((_, index) => this.getMarginType(this.rawData[index]!))
  }

  /** The part of the cross account that doesn't depend on prices. */
  private get crossRequirements() {
    const cross = this.rawData.filter((record) => this.getMarginType(record))
    const required = cross.map((record) => requirementsOf(record, this.sizeOf(record)))
    return {
      maintainMargin: sum(required.map(({ maintainMargin }) => maintainMargin)),
      liqFee: sum(required.map(({ liqFee }) => liqFee)),
      margin: sum(cross.map(({ margin }) => parseNum(margin))),
    }
  }

  private sizeOf(record: PositionRecord) {
    return parseNum(record.currentPosition) * this.factorOf(codeOf(record))
  }
}
