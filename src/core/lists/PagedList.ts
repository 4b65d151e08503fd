import { makeAutoObservable, observableRef } from 'mobx'
import { Store } from '../Store'

export type Page<Row> = {
  rows: readonly Row[]
  /** When it is left out, the list ends with the first empty page. */
  isLast?: boolean
}

export type PagedListOptions<Row> = {
  /** Pages count from 1. A retry runs behind the screen, so it should show no overlay. */
  fetchPage: (page: number, isRetry: boolean) => Promise<Page<Row>>
  /** New records push older ones onto the next page; a row whose key is known is left out. */
  keyOf: (row: Row) => string | number
  /** Whether a failed load is repeated every second, until `stop()` or the end of the login. True by default. */
  retries?: boolean
  /** Milliseconds after a page in which a pull does nothing and a call for the next page waits. */
  quietTime?: number
  onFailure?: (failure: unknown) => void
}

const retryTime = 1000

/** A list that comes page by page: one load at a time, and only the answer to the newest counts. */
export class PagedList<Row> {
  rows: readonly Row[] = []
  /** The first page is in. */
  isLoaded = false
  isLoading = false
  /** The running load is a pull to refresh. */
  isRefreshing = false
  hasFailed = false
  isAtEnd = false
  private page = 0
  private askedPage = 1
  private lastKeys = ''
  private loadedAt = Number.NEGATIVE_INFINITY
  /** The login that the rows belong to. */
  private loginTurn = 0
  private turn = 0
  /** A load runs or waits for its time, also behind the screen. */
  private isBusy = false
  private timer?: ReturnType<typeof setTimeout> = undefined

  constructor(private readonly options: PagedListOptions<Row>) {
    makeAutoObservable<this, string>(
      this,
      {
        rows: observableRef,
        options: false,
        page: false,
        askedPage: false,
        lastKeys: false,
        loadedAt: false,
        loginTurn: false,
        turn: false,
        isBusy: false,
        timer: false,
        quietLeft: false,
      },
      { autoBind: true },
    )
  }

  /** Loads the first page, unless the list already has this user's rows. */
  open() {
    if (!this.isLoaded || this.loginTurn !== Store.loginTurn) this.restart()
  }

  /** Loads the first page in place of any running load. The rows stay until it is in. */
  reload() {
    this.load(1)
  }

  /** Empties the list and loads its first page: for another filter. */
  restart() {
    this.reset()
    this.load(1)
  }

  /** A pull to refresh. */
  refresh() {
    if (this.isRefreshing || this.quietLeft > 0) return
    this.restart()
    this.isRefreshing = true
  }

  loadNext() {
    if (this.isAtEnd || this.isBusy) return
    this.isBusy = true
    // A list that fits the screen reports its end only once, so the call is kept for later.
    if (this.quietLeft > 0) this.timer = setTimeout(() => this.load(this.page + 1), this.quietLeft)
    else this.load(this.page + 1)
  }

  /** Asks again for the page that failed. */
  retry() {
    if (!this.isLoading) this.load(this.askedPage)
  }

  /** Ends the running load and its retries; the rows stay. */
  stop() {
    this.turn += 1
    clearTimeout(this.timer)
    this.isBusy = false
    this.isLoading = false
    this.isRefreshing = false
  }

  reset() {
    this.stop()
    this.rows = []
    this.page = 0
    this.askedPage = 1
    this.loadedAt = Number.NEGATIVE_INFINITY
    this.isLoaded = false
    this.hasFailed = false
    this.isAtEnd = false
  }

  private get quietLeft() {
    return this.loadedAt + (this.options.quietTime ?? 0) - performance.now()
  }

  private async load(page: number, isRetry = false) {
    this.stop()
    this.isBusy = true
    this.askedPage = page
    this.isLoading = !isRetry
    this.hasFailed = isRetry
    const { turn } = this
    const { loginTurn } = Store
    try {
      const answer = await this.options.fetchPage(page, isRetry)
      if (turn !== this.turn) return
      if (loginTurn === Store.loginTurn) this.take(page, answer)
      else this.restart() // The answer is another user's.
    } catch (failure) {
      if (turn === this.turn) this.fail(page, failure)
    }
  }

  private take(page: number, { rows, isLast }: Page<Row>) {
    const keyOf = (row: Row) => String(this.options.keyOf(row))
    const held = page === 1 ? [] : this.rows
    const known = new Set(held.map(keyOf))
    const fresh = rows.filter((row) => !known.has(keyOf(row)) && known.add(keyOf(row)))
    const keys = rows.map(keyOf).join()
    // Asked for a page beyond the last, some servers send the last one again.
    const isRepeated = page > 1 && keys === this.lastKeys
    this.stop()
    this.rows = [...held, ...fresh]
    this.page = page
    this.lastKeys = keys
    this.loadedAt = performance.now()
    this.loginTurn = Store.loginTurn
    this.isLoaded = true
    this.hasFailed = false
    this.isAtEnd = isLast ?? (!rows.length || isRepeated)
    // Without a new row the view has no new end to report.
    if (!fresh.length && !this.isAtEnd) this.load(page + 1)
  }

  private fail(page: number, failure: unknown) {
    const { retries = true, onFailure } = this.options
    this.stop()
    this.hasFailed = true
    this.isBusy = retries
    if (retries) this.timer = setTimeout(() => (Store.login ? this.load(page, true) : this.stop()), retryTime)
    onFailure?.(failure)
  }
}
