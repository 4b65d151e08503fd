import { computed, makeAutoObservable, observableRef, observableStruct, runInAction } from 'mobx'
import { coinDigits } from '@/core/coinDigits'
import { failureMessage } from '@/core/failureMessage'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { plainText } from '@/core/numbers/decimalText'
import type { Pairs } from './Item'
import {
  filledShare,
  type LastPrices,
  lastPrices,
  orderRow,
  orderWindow,
  type Prices,
  type SpotOrder,
  sum,
} from './orderRows'

type Toast = (message: string) => void
type Page = { data?: SpotOrder[] | null; total?: number | string }

const pageSize = 20
const quietTime = 1000
const retryTime = 1000

/** The user's past spot orders, page by page. One load runs at a time, its retries included. */
export class History {
  /** A next page, or a fresh first one, is being fetched. */
  loading = false
  refresh = false
  isFetchFinally = false
  private rawData: readonly SpotOrder[] = []
  private rawProduct: LastPrices = {}
  private page = 0
  private count = 0
  private timestamp = 0
  private toast?: Toast
  /** Moves on when the list starts afresh; what an earlier load still brings is dropped. */
  private generation = 0
  private isBusy = false

  constructor(
    private readonly req: Req,
    private readonly codeMap: Record<string, string>,
    private readonly config: Pairs,
  ) {
    makeAutoObservable<this, string>(this, {
      rawData: observableRef,
      rawProduct: observableStruct,
      data: computed,
      page: false,
      timestamp: false,
      toast: false,
      generation: false,
      isBusy: false,
      req: false,
      codeMap: false,
      config: false,
    })
  }

  get data() {
    return this.rawData.map((order) => {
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

  get total() {
    return this.count
  }

  get sysPriceCoinPrecision() {
    return coinDigits('USDT')
  }

  /** Starts the list, or with `keep` goes on with it. `toast` shows failures. */
  initList(toast?: Toast, keep = false) {
    if (!keep) this.reset()
    this.toast = toast
    this.loadNextList()
    return keep ? undefined : () => this.reset()
  }

  async loadNextList() {
    if (this.isFetchFinally || this.isBusy || !this.isRested) return
    const { generation } = this
    this.loading = true
    await this.load()
    if (generation === this.generation) runInAction(() => (this.loading = false))
  }

  async refreshList() {
    if (this.refresh || !this.isRested) return
    this.reset()
    const { generation } = this
    this.refresh = true
    await this.load()
    if (generation === this.generation) runInAction(() => (this.refresh = false))
  }

  reset() {
    this.generation += 1
    this.isBusy = false
    this.page = 0
    this.count = 0
    this.timestamp = 0
    this.isFetchFinally = false
    this.loading = false
    this.refresh = false
    this.rawData = []
  }

  updateMarketPrice(rows: Prices) {
    this.rawProduct = lastPrices(this.rawData, this.table, rows)
  }

  private get table() {
    return { codeMap: this.codeMap, pairs: this.config }
  }

  private get isRested() {
    return Date.now() - this.timestamp >= quietTime
  }

  /** Fetches the next page, and after a failure again and again behind the screen. */
  private async load(isRetry = false) {
    const { generation } = this
    this.isBusy = true
    if (!isRetry) this.timestamp = Date.now()
    const { start, createTimeGe, createTimeLe } = orderWindow()
    const data = { _: start, page: this.page + 1, rows: pageSize, createTimeGe, createTimeLe }
    try {
      const answer = await this.req.connect<Page>({ url: apiPaths.spot.history, data, animate: !isRetry })
      if (generation !== this.generation) return
      this.isBusy = false
      this.take(answer)
    } catch (error) {
      if (generation !== this.generation) return
      // Of a repeat behind the screen that took too long there is nothing to say.
      if (error) this.toast?.(failureMessage(error))
      setTimeout(() => generation === this.generation && this.load(true), retryTime)
    }
  }

  /** New orders push older ones onto the next page, so a page may begin with rows that are already here. */
  private take({ data, total }: Page) {
    const known = new Set(this.rawData.map(({ id }) => id))
    const fresh = data?.filter(({ id }) => !known.has(id)) ?? []
    if (data?.length) this.page += 1
    this.count = Number(total ?? 0)
    const surplus = known.size ? known.size + fresh.length - this.count : -1
    this.isFetchFinally = !data?.length || surplus >= 0
    this.rawData = [...this.rawData, ...fresh.slice(Math.max(0, surplus))]
  }
}
