import { makeAutoObservable, observableStruct } from 'mobx'
import { PagedList } from '@/core/lists/PagedList'
import { apiPaths } from '@/core/net/apiPaths'
import { failureMessage } from '@/core/net/failureMessage'
import type { Req } from '@/core/net/Req'
import { plainText } from '@/core/numbers/decimalText'
import { Store } from '@/core/Store'
import { coinDigits } from '@/core/trading/coinDigits'
import type { Pairs } from './Item'
import {
  filledShare,
  type LastPrices,
  lastPrices,
  orderRow,
  ordersAnswer,
  orderWindow,
  type Prices,
  type SpotOrder,
  sum,
} from './orderRows'

type Toast = (message: string) => void

const pageSize = 20
const quietTime = 1000

/** The user's past spot orders, page by page. Views show them through `pages`. */
export class History {
  readonly pages = new PagedList<SpotOrder>({
    fetchPage: (page, isRetry) => this.fetchPage(page, isRetry),
    keyOf: ({ id }) => id,
    quietTime,
    // A time-out has no message, and a retry follows soon.
    onFailure: (failure) => failure && Store.login && this.toast?.(failureMessage(failure)),
  })
  private rawProduct: LastPrices = {}
  private toast?: Toast = undefined

  constructor(
    private readonly req: Req,
    private readonly codeMap: Record<string, string>,
    private readonly config: Pairs,
  ) {
    makeAutoObservable<this, string>(this, {
      rawProduct: observableStruct,
      pages: false,
      toast: false,
      req: false,
      codeMap: false,
      config: false,
    })
  }

  get data() {
    return this.pages.rows.map((order) => {
      const allVolume = sum(order.orVolume, order.opVolume)
      return {
        ...orderRow(order, this.table, this.rawProduct),
        allVolume,
        rate: filledShare(order.opVolume, allVolume),
        charge: plainText(order.charge),
        updateTime: order.updateTime,
      }
    })
  }

  /** A next page is being fetched. */
  get loading() {
    return this.pages.isLoading && !this.refresh
  }

  get refresh() {
    return this.pages.isRefreshing
  }

  get isFetchFinally() {
    return this.pages.isAtEnd
  }

  get sysPriceCoinPrecision() {
    return coinDigits('USDT')
  }

  /** Starts the list, or with `keep` continues it. `toast` shows failures. */
  initList(toast?: Toast, keep = false) {
    this.toast = toast
    if (keep) {
      this.loadNextList()
      return undefined
    }
    // The chart behind the list shows these rows too, so they stay.
    this.pages.reload()
    return () => this.pages.stop()
  }

  loadNextList() {
    this.pages.loadNext()
  }

  refreshList() {
    this.pages.refresh()
  }

  reset() {
    this.pages.reset()
  }

  updateMarketPrice(rows: Prices) {
    this.rawProduct = lastPrices(this.pages.rows, this.table, rows)
  }

  private get table() {
    return { codeMap: this.codeMap, pairs: this.config }
  }

  private async fetchPage(page: number, isRetry: boolean) {
    const { start, createTimeGe, createTimeLe } = orderWindow()
    const data = { _: start, page, rows: pageSize, createTimeGe, createTimeLe }
    const answer = await this.req.connect({
      url: apiPaths.spot.history,
      data,
      animate: !isRetry,
      answer: ordersAnswer,
    })
    const { data: rows, total } = answer
    // Without a total, the list ends with the first empty page.
    const isLast = !rows.length || (total === undefined ? undefined : page > 1 && page * pageSize >= total)
    return { rows, isLast }
  }
}
