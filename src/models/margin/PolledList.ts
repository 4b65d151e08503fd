import { action, makeObservable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { poll } from '@/core/loading/poll'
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
  /** By the server's id. */
  readonly keys = new Map<string, Item>()
  /** Those that an answer has left out. A page may still show one, and must edit the same when its row comes back. */
  private readonly missing = new Map<string, Item>()
  private endPoll?: () => void
  private readonly rows = new Loader({
    ask: () => this.request(),
    take: ({ data }) => this.packing(data),
    isWanted: () => this.isWanted,
  })
  protected readonly holds = new Holds(() =>
    whileInFront(() => {
      this.active()
      return () => this.onRelease()
    }),
  )

  constructor(
    protected readonly products: Products,
    protected readonly req: Req,
    readonly engine: MarginEngine,
    protected readonly holder: string,
  ) {
    makeObservable(this, {
      list: observableRef,
      clear: action,
      packing: action,
      processing: action,
    })
    background.reaction(
      () => Store.login,
      (isLoggedIn) => {
        if (!isLoggedIn) this.clear()
        else if (this.holds.isHeld && this.endPoll) this.run()
      },
    )
  }

  /** Whether the server has told this user's list, and whether the last load failed. */
  get isLoaded() {
    return this.rows.isKnown
  }

  get hasFailed() {
    return this.rows.hasFailed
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
    this.endPoll?.()
    this.endPoll = undefined
    this.engine.endData(this.holder)
  }

  /** Loads once more, whether or not the list is polled: something may have changed. */
  refresh() {
    return this.rows.reload()
  }

  /** Resolves as soon as the list includes the user's last change. Rejects when it can't be loaded now. */
  need(options?: { animate: boolean }) {
    return this.rows.need(options)
  }

  clear() {
    this.rows.forget()
    this.keys.clear()
    this.missing.clear()
    this.list = []
  }

  packing(rows: Row[]) {
    const ids = new Set(rows.map((row) => String(row?.id)))
    for (const [id, item] of [...this.keys]) {
      if (ids.has(id)) continue
      this.keys.delete(id)
      this.missing.set(id, item)
    }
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

  /** Whether the list is asked for. While signed out, only one that is being polled is. */
  protected get isWanted() {
    return Store.login || !!this.endPoll
  }

  protected run() {
    this.endPoll?.()
    this.endPoll = poll(this.rows, period)
  }

  /** The user has changed something here: an answer from before would take it back. */
  protected takeChange() {
    this.rows.overtake()
    this.refresh()
  }

  /** No screen shows the list any more. */
  protected onRelease() {
    this.inactive()
  }

  /** The request for the whole list. */
  protected abstract request(): Promise<{ data: Row[] }>
  protected abstract make(row: Row, config?: Partial<ProductConfig>): Item
  protected abstract renew(item: Item, row: Row, config?: Partial<ProductConfig>): void

  private merge(row: Row) {
    const id = String(row.id)
    const settings = this.products[row.commodityCode]?.config
    // They are filled in place, which no screen hears of, so a row gets them once they are there.
    const config = settings?.name ? settings : undefined
    const known = this.keys.get(id) ?? this.missing.get(id)
    if (known) {
      Object.assign(known, { config })
      this.renew(known, row, config)
    }
    this.keys.set(id, known ?? this.make(row, config))
    this.missing.delete(id)
  }
}
