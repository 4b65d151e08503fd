import { action, makeObservable, observableRef } from 'mobx'
import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'
import { readNumber } from '@/core/numbers/decimalText'
import type { Card } from '../card'
import type { DepthFrame } from '../depth/LiveLevels'
import { Chart } from './Chart'
import type { Item, Pairs } from './Item'
import { lazyRecord } from './lazyRecord'
import { OrderBook } from './OrderBook'
import { Turnover } from './Turnover'
import { Modal } from './ticket/Modal'

/** What the new-spot list says of a pair: above all the steps of its order book, joined by ",". */
export const newSpot = is.some({ symbol: is.text, depthConfig: is.text })
export type NewSpot = is.Checked<typeof newSpot>

const TYPE = { QUOTE: 'quote', DEPTH: 'depth', TURNOVER: 'turnover' } as const

/**
 * What a pair's page needs, by socket code: order ticket, quote card, order book and recent trades. Of hundreds of
 * pairs a user opens a few, so each is made when it is first asked for.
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
      processing: action,
    })
  }

  setSpotConfig(list: NewSpot[]) {
    this.spotConfig = Object.fromEntries(list.map((pair) => [(pair.symbol ?? '').toUpperCase(), pair]))
  }

  /** Opens the pages of these pairs, except of those without a code on the channel. */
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

  /** Hands a frame to the pair that it is about. What can't be read is dropped. */
  processing(text?: string | null, kind: 'quote' | 'depth' | 'turnover' = TYPE.QUOTE) {
    if (!text) return
    try {
      if (kind === TYPE.QUOTE) this.takeCard(JSON.parse(text))
      else if (kind === TYPE.DEPTH) this.takeDepth(text, JSON.parse(text))
      else this.takeTrade(text)
    } catch {
      // The next frame of its kind makes up for it.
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

  private takeCard(record: Card) {
    // A price that is none would stand in the ticket.
    if (!Number.isFinite(readNumber(record.price))) return
    this.store[record.symbol]?.update(record)
    this.chart[record.symbol]?.update(record)
  }

  private takeDepth(text: string, frame: DepthFrame) {
    this.depth[frame.s ?? '']?.update(text, frame)
  }

  private takeTrade(text: string) {
    const [direction, price = '', size = '', time, symbol = ''] = text.split(',')
    this.turnover[symbol]?.update({ direction: Number(direction), price, size, time: Number(time) })
  }
}
