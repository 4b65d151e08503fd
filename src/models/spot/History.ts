import { computed, makeAutoObservable, observableRef, observableStruct, runInAction } from 'mobx'
import { coinDigits } from '@/core/coinDigits'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { plainText } from '@/core/numbers/decimalText'
import { PageLoads } from '../PageLoads'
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

/** The user's past spot orders, page by page. */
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
  private readonly loads = new PageLoads<Page>({
    request: (isRetry) => this.request(isRetry),
    take: (page) => this.take(page),
  })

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
      loads: false,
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
    this.loads.toast = toast
    this.loadNextList()
    return keep ? undefined : () => this.reset()
  }

  async loadNextList() {
    if (this.isFetchFinally || this.loads.isBusy || !this.isRested) return
    this.loading = true
    await this.loads.load(() => runInAction(() => (this.loading = false)))
  }

  async refreshList() {
    if (this.refresh || !this.isRested) return
    this.reset()
    this.refresh = true
    await this.loads.load(() => runInAction(() => (this.refresh = false)))
  }

  reset() {
    this.loads.cancel()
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

  private request(isRetry: boolean) {
    if (!isRetry) this.timestamp = Date.now()
    const { start, createTimeGe, createTimeLe } = orderWindow()
    const data = { _: start, page: this.page + 1, rows: pageSize, createTimeGe, createTimeLe }
    return this.req.connect<Page>({ url: apiPaths.spot.history, data, animate: !isRetry })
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
