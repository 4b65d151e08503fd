import { action, makeObservable, observableRef, runInAction } from 'mobx'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { Holds } from '@/core/timing/Holds'
import { whileInFront } from '@/core/timing/whileInFront'
import type { MarginEngine } from './MarginEngine'
import type { ProductConfig, Products } from './products/Item'
import { rowFrame } from './rows/rowFrame'

const period = 3500

type ListRow = { id: number | string; commodityCode: string }
type Entry = { code: string; tradeTime: number; update?(record: string[]): void }

/**
 * One of the user's margin lists. It polls the whole list while a screen shows it, reuses the objects of rows
 * that remain, and follows the quote rows.
 */
export abstract class PolledList<Row extends ListRow, Item extends Entry> {
  /** Newest first. */
  list: Item[] = []
  /** Whether this user's list has loaded at least once, and whether the last load failed. */
  isLoaded = false
  hasFailed = false
  /** By the server's id. */
  readonly keys = new Map<string, Item>()
  private isRunning = false
  private cancelPoll?: () => void
  private loads = 0
  private lastMerged = 0
  protected readonly holds = new Holds(() =>
    whileInFront(() => {
      this.active()
      return () => this.onRelease()
    }),
  )

  constructor(
    private readonly products: Products,
    protected readonly req: Req,
    readonly engine: MarginEngine,
    protected readonly holder: string,
  ) {
    makeObservable(this, {
      list: observableRef,
      isLoaded: observableRef,
      hasFailed: observableRef,
      clear: action,
      packing: action,
      processing: action,
    })
    background.reaction(
      () => Store.login,
      (isLoggedIn) => {
        if (!isLoggedIn) this.clear()
        else if (this.holds.isHeld && this.isRunning) this.run()
      },
    )
  }

  /** Keeps the list fresh, while the app is in front, until the returned function is called. Holds are counted. */
  hold() {
    if (this.holds.isHeld) this.refresh()
    return this.holds.hold()
  }

  active() {
    this.run()
    this.engine.startData(this.holder)
  }

  inactive() {
    this.isRunning = false
    this.cancelPoll?.()
    this.engine.endData(this.holder)
  }

  /** Loads once, whether or not the list is polled. */
  refresh() {
    return this.load()
  }

  clear() {
    this.keys.clear()
    this.list = []
    this.isLoaded = false
    this.hasFailed = false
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
    this.isLoaded = true
    this.hasFailed = false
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

  /** No screen shows the list any more. */
  protected onRelease() {
    this.inactive()
  }

  /** The request for the whole list, or undefined when none is needed now. */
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
    try {
      const { data } = await request
      // An outdated response would bring back rows that have been closed since.
      if (turn > this.lastMerged) {
        this.lastMerged = turn
        this.packing(data)
      }
    } catch {
      // The next poll tries again.
      runInAction(() => {
        this.hasFailed = true
      })
    }
    if (!isPolling || !this.isRunning) return
    this.cancelPoll?.()
    this.cancelPoll = background.later(() => this.load(true), period)
  }
}
