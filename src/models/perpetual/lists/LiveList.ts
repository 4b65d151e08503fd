import { computed, makeObservable } from 'mobx'
import type { Deal } from '../deal/Deal'
import type { Item } from '../Item'
import { parseNum } from '../raw'

/** What the user's lists read of the engine. */
export type ListSources = {
  readonly total: Record<string, Pick<Item, 'contractFactor' | 'marginType' | 'live'> | undefined>
  readonly deal: Record<string, Pick<Deal, 'aliasPair'> | undefined>
  /** The futures account in USDT, and whether it is known. */
  readonly hasFunds: boolean
  readonly funds: { accounts: { USDT: { accb: number; frozen: number } } }
}

/** Records are kept as the server sends them: the figures often as texts, the symbol in lower case. */
export type ListRecord = { symbol?: string }

export const codeOf = ({ symbol }: ListRecord) => (symbol ?? '').toUpperCase()

/** One of the user's lists: the server's records, and the rows calculated from them and the live prices. */
export abstract class LiveList<Row extends ListRecord, Published> {
  constructor(protected readonly engine: ListSources) {
    makeObservable<this, 'published'>(this, {
      published: computed,
      data: computed,
    })
  }

  abstract get rawData(): readonly Row[]
  abstract parseData(record: Row): Published

  get data(): readonly Published[] {
    return this.published.map((row) => row.get())
  }

  /** "BTC" and "USDT" of a contract. */
  getAliasPair(code: string): string[] | undefined {
    return this.engine.deal[code.toUpperCase()]?.aliasPair?.split('/')
  }

  /** Merges the record, the live prices and the calculated figures, in that order. */
  protected rowOf<Figures extends object>(record: Row, figures: Figures) {
    const code = codeOf(record)
    // A row is rebuilt on every price, and object spread is several times slower than this.
    return Object.assign({}, record, this.live(code), { aliasPair: this.getAliasPair(code) }, figures)
  }

  /** Each row is a separate computed, so that a price recalculates only the rows of its contract. */
  protected get published() {
    return this.rawData.map((record) => computed(() => this.parseData(record)))
  }

  protected live(code: string) {
    return this.engine.total[code]?.live
  }

  protected factorOf(code: string) {
    return parseNum(this.engine.total[code]?.contractFactor)
  }
}
