import { action, makeObservable, observableRef, reaction } from 'mobx'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { MarginEngine } from './MarginEngine'
import type { ProductConfig, Products } from './products/Item'
import { rowFrame } from './rows/rowFrame'
import { sameUser } from './sameLogin'

const period = 3500

export type ListRow = { id: number | string; commodityCode: string }
type Entry = { code: string; tradeTime: number; update?(record: string[]): void }

/**
 * One of the user's margin lists. It loads the whole list again and again while a screen shows it, keeps the objects
 * of what stays, and follows the quote rows.
 */
export abstract class PolledList<Row extends ListRow, Item extends Entry> {
  /** Newest first. */
  list: Item[] = []
  /** By the server's id. */
  readonly keys = new Map<string, Item>()
  private isRunning = false
  private timer?: ReturnType<typeof setTimeout>
  private loads = 0
  private lastMerged = 0

  constructor(
    private readonly products: Products,
    protected readonly req: Req,
    readonly engine: MarginEngine,
    private readonly holder: string,
  ) {
    makeObservable(this, { list: observableRef, clear: action, packing: action, processing: action })
    reaction(
      () => Store.login,
      (isLoggedIn) => !isLoggedIn && this.clear(),
    )
  }

  active() {
    this.run()
    this.engine.startData(this.holder)
  }

  inactive() {
    this.isRunning = false
    clearTimeout(this.timer)
    this.engine.endData(this.holder)
  }

  /** Loads once, whether or not the list is polled. */
  refresh() {
    return this.load()
  }

  clear() {
    this.keys.clear()
    this.list = []
  }

  packing(rows: Row[]) {
    const ids = new Set(rows.map((row) => String(row?.id)))
    for (const id of [...this.keys.keys()]) if (!ids.has(id)) this.keys.delete(id)
    for (const row of rows) {
      try {
        this.merge(row)
      } catch {
        // One bad row must not hide the others: the user has to see and close them.
      }
    }
    this.list = [...this.keys.values()].sort((a, b) => b.tradeTime - a.tradeTime)
  }

  processing(text?: string) {
    if (!text || !this.list.length) return
    const frame = rowFrame(text)
    for (const item of this.list) {
      const record = frame.find(item.code)
      if (record) item.update?.(record.split(','))
    }
  }

  protected run() {
    this.isRunning = true
    this.load(true)
  }

  /** The request for the whole list, or nothing when there is none to make now. */
  protected abstract request(): Promise<{ data: Row[] }> | undefined
  protected abstract make(row: Row, config?: Partial<ProductConfig>): Item
  protected abstract renew(item: Item, row: Row, config?: Partial<ProductConfig>): void

  private merge(row: Row) {
    const id = String(row.id)
    const config = this.products[row.commodityCode]?.config
    const known = this.keys.get(id)
    if (known) this.renew(known, row, config)
    else this.keys.set(id, this.make(row, config))
  }

  private async load(isPolling = false) {
    const request = this.request()
    if (!request) return
    const turn = ++this.loads
    const isSameUser = sameUser()
    try {
      const { data } = await request
      // An answer that was overtaken would bring back what has been closed since.
      if (isSameUser() && turn > this.lastMerged) {
        this.lastMerged = turn
        this.packing(data)
      }
    } catch {
      // The next load may do better.
    }
    if (!isPolling || !this.isRunning) return
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.load(true), period)
  }
}
