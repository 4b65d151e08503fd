import { PagedList } from '@/core/lists/PagedList'
import { failureMessage } from '@/core/net/failureMessage'
import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'
import { type ListRecord, LiveList } from './LiveList'

type Toast = (message: string) => void
type PageAnswer<Row> = { data: { pageData: readonly Row[]; totalCount: number } }

const size = 20
const quietTime = 1

/** A history that comes page by page. Views show it through `pages`. */
export abstract class PagedHistory<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  readonly pages = new PagedList<Row>({
    fetchPage: async (page) => {
      const { data } = await this.request({ page, size })
      const rows = data.pageData
      return { rows, isLast: !rows.length || page * size >= data.totalCount }
    },
    keyOf: (record) => this.keyOf(record),
    // A time-out has no message, and a retry follows soon.
    onFailure: (failure) => failure && Store.login && this.toast?.(failureMessage(failure)),
  })
  private toast?: Toast
  private readonly refreshSoon = setDelay('refresh', this.pages.refresh, quietTime)
  private readonly loadNextSoon = setDelay('loadNext', this.pages.loadNext, quietTime)

  protected abstract request(page: { page: number; size: number }): Promise<PageAnswer<Row>>
  abstract keyOf(record: Row): string

  get rawData() {
    return this.pages.rows
  }

  get loading() {
    return this.pages.isLoading && !this.refresh
  }

  get refresh() {
    return this.pages.isRefreshing
  }

  get isFetchFinally() {
    return this.pages.isAtEnd
  }

  /** Starts the list, or with `keep` continues it. `toast` shows failures. */
  initList(toast?: Toast, keep = false) {
    if (!keep) this.reset()
    this.toast = toast
    this.loadNextList()
  }

  /** Reloads the list from its first page, debounced. */
  refreshList() {
    this.refreshSoon()
  }

  loadNextList() {
    this.loadNextSoon()
  }

  /** Cancels the running load; the rows stay. */
  stop() {
    this.loadNextSoon.cancel()
    this.refreshSoon.cancel()
    this.pages.stop()
  }

  reset() {
    this.stop()
    this.pages.reset()
  }
}
