import { action, makeObservable, observable } from 'mobx'
import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'
import { PageLoads } from '../../PageLoads'
import { type ListRecord, type ListSources, LiveList } from './LiveList'
import type { Answer } from './LoadedList'

type Toast = (message: string) => void

const pageSize = 20
const quietTime = 1

/** A history that comes page by page. */
export abstract class PagedList<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  /** A next page, or a fresh first one, is being fetched. */
  loading = false
  refresh = false
  /** No further page is to be asked for. */
  isFetchFinally = false
  private page = 0
  private readonly loads = new PageLoads<Answer>({
    request: () => this.request({ page: this.page + 1, size: pageSize }),
    take: (answer) => this.take(answer?.data ?? {}),
    isWanted: () => Store.login,
  })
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
    this.loads.toast = toast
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
    this.loads.cancel()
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
    await this.loads.load(() => this.setRefresh(false))
  }

  private async goOn() {
    if (this.isFetchFinally || this.loads.isBusy) return
    this.setLoading(true)
    await this.loads.load(() => this.setLoading(false))
  }

  private take({ pageData, totalCount }: { pageData?: Row[] | null; totalCount?: number }) {
    const rows = pageData ?? []
    this.setIsFetchFinally(!rows.length || (totalCount ?? 0) <= this.rawData.length)
    if (!rows.length) return
    this.page += 1
    this.setRawData(JSON.stringify(rows), rows)
  }
}
