import { action, makeObservable, observableRef } from 'mobx'
import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'
import { readCard } from '../card'
import type { DepthFrame } from '../depth/LiveLevels'
import { lazyRecord } from '../lazyRecord'
import { readTrade } from '../publicTrade'
import { Turnover } from '../Turnover'
import { Chart } from './Chart'
import type { Item, Pairs } from './Item'
import { OrderBook } from './OrderBook'
import { Modal } from './ticket/Modal'

/** A pair's entry in the new-spot list; mainly the price steps of its order book, joined by ",". */
export const newSpot = is.some({ symbol: is.text, depthConfig: is.text })
export type NewSpot = is.Checked<typeof newSpot>

const TYPE = { QUOTE: 'quote', DEPTH: 'depth', TURNOVER: 'turnover' } as const

/**
 * The stores of each pair's page, by socket code: order ticket, quote card, order book and recent trades. A
 * user opens few of the hundreds of pairs, so each is created on first use.
 */
export class Trade {
  readonly TYPE = TYPE
  store: Record<string, Modal> = {}
  chart: Record<string, Chart> = {}
  depth: Record<string, OrderBook> = {}
  turnover: Record<string, Turnover> = {}
  /** Socket codes by product code. */
  index: Record<string, string> = {}
  private spotConfig: Record<string, NewSpot> = {}

  constructor(
    private readonly config: Pairs,
    private readonly req: Req,
  ) {
    makeObservable(this, {
      store: observableRef,
      chart: observableRef,
      depth: observableRef,
      turnover: observableRef,
      index: observableRef,
      create: action,
      renewTickets: action,
      processing: action,
    })
  }

  setSpotConfig(list: NewSpot[]) {
    this.spotConfig = Object.fromEntries(list.map((pair) => [(pair.symbol ?? '').toUpperCase(), pair]))
  }

  /** Registers the page stores of these pairs, except those without a socket code. */
  create(codes: string[]) {
    const items = codes.map((code) => this.config[code]!).filter(({ config }) => config.contractCode)
    const byCode = new Map(items.map((item) => [item.config.contractCode, item]))
    const sockets = [...byCode.keys()]
    this.index = Object.fromEntries(items.map(({ id, config }) => [id, config.contractCode]))
    this.store = lazyRecord(sockets, (code) => new Modal(byCode.get(code)!, this.req))
    this.chart = lazyRecord(sockets, (code) => new Chart(byCode.get(code)!))
    this.depth = lazyRecord(sockets, (code) => this.bookOf(code, byCode.get(code)!))
    this.turnover = lazyRecord(sockets, () => new Turnover())
  }

  /** The next user must not find this one's figures. */
  renewTickets() {
    const { store } = this
    this.store = lazyRecord(Object.keys(store), (code) => store[code]!.renewed())
  }

  /** Routes a frame to its pair. Unreadable frames are dropped. */
  processing(text?: string | null, kind: 'quote' | 'depth' | 'turnover' = TYPE.QUOTE) {
    if (!text) return
    try {
      if (kind === TYPE.QUOTE) this.takeCard(text)
      else if (kind === TYPE.DEPTH) this.takeDepth(text, JSON.parse(text))
      else this.takeTrade(text)
    } catch {
      // The next frame of this kind replaces it.
    }
  }

  private bookOf(code: string, { config }: Item) {
    const book = new OrderBook(code, config, this.chart[code]!)
    const pair = this.spotConfig[code]
    if (!pair) return book
    const steps = String(pair.depthConfig ?? '').split(',')
    book.setGroups(steps)
    book.setGroup(steps[0]!)
    return book
  }

  private takeCard(text: string) {
    const record = readCard(text)
    if (!record) return
    this.store[record.symbol]?.update(record)
    this.chart[record.symbol]?.update(record)
  }

  private takeDepth(text: string, frame: DepthFrame) {
    this.depth[frame.s ?? '']?.update(text, frame)
  }

  private takeTrade(text: string) {
    const frame = readTrade(text)
    if (frame) this.turnover[frame.code]?.update(frame.trade)
  }
}
