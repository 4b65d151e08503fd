import { computed, makeObservable } from 'mobx'
import type { Deal } from '../deal/Deal'
import type { Item } from '../Item'
import { parseNum } from '../raw'

/** What the user's lists read of the engine. */
export type ListSources = {
  readonly total: Record<string, Pick<Item, 'contractFactor' | 'marginType' | 'live'> | undefined>
  readonly deal: Record<string, Pick<Deal, 'aliasPair'> | undefined>
  /** The futures account in USDT. */
  readonly funds: { accounts: { USDT: { accb: number; frozen: number } } }
}

/** Records are kept as the server sends them: the figures often as texts, the symbol in lower case. */
export type ListRecord = { symbol?: string }

export const codeOf = ({ symbol }: ListRecord) => (symbol ?? '').toUpperCase()

/** One of the user's lists: the server's records, and the rows that they and the live prices make. */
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

  /** The record, over it the live prices, over them the figures made of both. */
  protected rowOf<Figures extends object>(record: Row, figures: Figures) {
    const code = codeOf(record)
    // With every price a row is made anew, and spreading several records takes several times as long.
    return Object.assign({}, record, this.live(code), { aliasPair: this.getAliasPair(code) }, figures)
  }

  /** Each row is worked out by itself, so that a price touches only those of its contract. */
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
