import { action, makeObservable, observable } from 'mobx'
import { failureMessage } from '@/core/failureMessage'
import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'
import { type ListRecord, type ListSources, LiveList } from './LiveList'
import type { Answer } from './LoadedList'

type Toast = (message: string) => void

const pageSize = 20
const quietTime = 1
const retryWait = 1000

/** A history that comes page by page. One load runs at a time, its retries included. */
export abstract class PagedList<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  /** A next page, or a fresh first one, is being fetched. */
  loading = false
  refresh = false
  /** No further page is to be asked for. */
  isFetchFinally = false
  private page = 0
  private toast?: Toast
  /** Moves on when the list starts afresh; what an earlier load still brings is dropped. */
  private generation = 0
  private isBusy = false
  private readonly refreshSoon = setDelay('refresh', () => this.startAnew(), quietTime)
  private readonly loadNextSoon = setDelay('loadNext', () => this.goOn(), quietTime)

  constructor(engine: ListSources) {
    super(engine)
    makeObservable(this, {
      loading: observable,
      refresh: observable,
      reset: action,
      setLoading: action,
      setRefresh: action,
      setRawData: action,
    })
  }

  protected abstract request(page: { page: number; size: number }): Promise<Answer>

  /** Starts the list, or with `keep` goes on with it. `toast` shows failures. */
  initList(toast?: Toast, keep = false) {
    if (!keep) this.reset()
    this.toast = toast
    this.loadNextList()
  }

  /** Loads the list again from its first page, once the calls pause. */
  refreshList() {
    this.refreshSoon()
  }

  loadNextList() {
    this.loadNextSoon()
  }

  /** Empties the list and ends what is being loaded for it. */
  reset(isRefresh = false) {
    this.generation += 1
    this.isBusy = false
    this.loadNextSoon.cancel()
    this.refreshSoon.cancel()
    this.page = 0
    this.clear()
    this.setLoading(false)
    if (!isRefresh) this.setRefresh(false)
    this.setIsFetchFinally(false)
  }

  setLoading(isLoading: boolean) {
    this.loading = isLoading
  }

  setRefresh(isRefresh: boolean) {
    this.refresh = isRefresh
  }

  setIsFetchFinally(isLast: boolean) {
    this.isFetchFinally = isLast
  }

  /** Adds a page, unless the server repeats the last one. */
  setRawData(text: string, rows: readonly Row[]) {
    if (text !== this.raw) this.rawData = [...this.rawData, ...rows]
    this.raw = text
  }

  private async startAnew() {
    this.setRefresh(true)
    this.reset(true)
    await this.load(() => this.setRefresh(false))
  }

  private async goOn() {
    if (this.isFetchFinally || this.isBusy) return
    this.setLoading(true)
    await this.load(() => this.setLoading(false))
  }

  /** Loads a page. Screens wait for the first attempt only. */
  private async load(settle: () => void) {
    const { generation } = this
    this.isBusy = true
    await this.attempt(generation)
    if (generation === this.generation) settle()
  }

  private async attempt(generation: number) {
    const page = this.page + 1
    try {
      const answer = await this.request({ page, size: pageSize })
      if (generation === this.generation) this.take(page, answer?.data ?? {})
    } catch (error) {
      if (generation !== this.generation) return
      // A time-out says nothing, and the next attempt is near.
      if (error && Store.login) this.toast?.(failureMessage(error))
      setTimeout(() => this.retry(generation), retryWait)
    }
  }

  private retry(generation: number) {
    if (generation !== this.generation) return
    if (Store.login) this.attempt(generation)
    else this.isBusy = false
  }

  private take(page: number, { pageData, totalCount }: { pageData?: Row[] | null; totalCount?: number }) {
    const rows = pageData ?? []
    this.isBusy = false
    this.setIsFetchFinally(!rows.length || (totalCount ?? 0) <= this.rawData.length)
    if (!rows.length) return
    this.page = page
    this.setRawData(JSON.stringify(rows), rows)
  }
}
