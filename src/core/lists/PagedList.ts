import { makeAutoObservable, observableRef } from 'mobx'
import { Retry } from '../loading/retries'
import { Store } from '../Store'

export type Page<Row> = {
  rows: readonly Row[]
  /** When it is left out, the list ends with the first empty page. */
  isLast?: boolean
}

export type PagedListOptions<Row> = {
  /** Pages count from 1. A retry runs in the background, so it should show no overlay. */
  fetchPage: (page: number, isRetry: boolean) => Promise<Page<Row>>
  /** New records push older ones onto the next page; a row whose key is known is left out. */
  keyOf: (row: Row) => string | number
  /** Whether a failed load is repeated, until `stop()` or the end of the login. True by default. */
  retries?: boolean
  /** Milliseconds after a page loads during which a refresh is ignored and the next page is delayed. */
  quietTime?: number
  onFailure?: (failure: unknown) => void
}

/** A paged list: one load at a time, and only the response to the latest load counts. */
export class PagedList<Row> {
  rows: readonly Row[] = []
  /** The first page has loaded. */
  isLoaded = false
  isLoading = false
  /** The running load is a pull to refresh. */
  isRefreshing = false
  hasFailed = false
  isAtEnd = false
  private page = 0
  private askedPage = 1
  /** The view has reported its end, which it does only once for the same number of rows, and that page hasn't come yet. */
  private isNextWanted = false
  private lastKeys = ''
  private loadedAt = Number.NEGATIVE_INFINITY
  /** The login that the rows belong to. */
  private loginTurn = 0
  private turn = 0
  /** A load is running or scheduled, including background loads. */
  private isBusy = false
  private timer?: ReturnType<typeof setTimeout> = undefined
  private readonly repeat = new Retry()

  constructor(private readonly options: PagedListOptions<Row>) {
    makeAutoObservable<this, string>(
      this,
      {
        rows: observableRef,
        options: false,
        page: false,
        askedPage: false,
        isNextWanted: false,
        lastKeys: false,
        loadedAt: false,
        loginTurn: false,
        turn: false,
        isBusy: false,
        timer: false,
        repeat: false,
        quietLeft: false,
      },
      { autoBind: true },
    )
  }

  /** Loads the first page. A list that already has this user's rows keeps them, and adds what is new. */
  async open() {
    if (!this.isLoaded || this.loginTurn !== Store.loginTurn) return this.restart()
    const { turn } = this
    await this.catchUp()
    if (this.isNextWanted && turn === this.turn) this.loadNext()
  }

  /** Loads the first page, replacing any running load. This user's rows stay until it arrives. */
  reload() {
    if (this.isLoaded && this.loginTurn !== Store.loginTurn) this.reset()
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
    if (this.isAtEnd) return
    this.isNextWanted = this.isLoaded
    if (this.isBusy) return
    this.isBusy = true
    // A list that fits the screen reports its end only once, so the call is delayed, not dropped.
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
    this.repeat.stop()
    this.isBusy = false
    this.isLoading = false
    this.isRefreshing = false
  }

  reset() {
    this.stop()
    this.repeat.reset()
    this.rows = []
    this.page = 0
    this.askedPage = 1
    this.isNextWanted = false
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
      if (turn !== this.turn) return
      if (loginTurn === Store.loginTurn) this.fail(page, failure)
      else this.restart()
    }
  }

  /** Adds what is new, or loads the first page, in the background. After a failure the rows stay as they are. */
  async catchUp() {
    if (this.isBusy && !this.isLoaded) return
    const { turn } = this
    const loginTurn = this.isLoaded ? this.loginTurn : Store.loginTurn
    const first = await this.options.fetchPage(1, true).catch(() => undefined)
    if (first && turn === this.turn && loginTurn === Store.loginTurn) this.putOnTop(first)
  }

  /** Keeps the later pages, so that the scroll position stays, unless that would leave a gap. */
  private putOnTop(first: Page<Row>) {
    const keyOf = (row: Row) => String(this.options.keyOf(row))
    const keys = new Set(first.rows.map(keyOf))
    const later = this.rows.filter((row) => !keys.has(keyOf(row)))
    if (first.isLast || later.length === this.rows.length) this.take(1, first)
    else this.rows = [...first.rows, ...later]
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
    if (page > 1) this.isNextWanted = false
    this.lastKeys = keys
    this.loadedAt = performance.now()
    this.loginTurn = Store.loginTurn
    this.isLoaded = true
    this.hasFailed = false
    this.isAtEnd = isLast ?? (!rows.length || isRepeated)
    // With a quiet time, the wanted page doesn't follow at once, unless this load had failed before.
    const isWanted = this.isNextWanted && (!this.options.quietTime || this.repeat.isFailing)
    this.repeat.succeed()
    // Without a new row, or during a reload, the view would not report its end again, so load the next page now.
    if ((!fresh.length || isWanted) && !this.isAtEnd) this.load(page + 1)
  }

  private fail(page: number, failure: unknown) {
    const { retries = true, onFailure } = this.options
    this.stop()
    this.hasFailed = true
    this.isBusy = retries
    if (retries) this.repeat.later(() => (Store.login ? this.load(page, true) : this.stop()))
    onFailure?.(failure)
  }
}
