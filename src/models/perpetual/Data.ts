import { action, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { type PerpetualInfo, Store } from '@/core/Store'
import { Brief } from './Brief'
import type { Item } from './Item'

const retryWait = 300000
const day = 86400

/** The quote rows of all contracts, and their last day for the little charts of the market lists. */
export class Data {
  isFirstLoading = true
  dailyQuotesData: Record<string, unknown> = {}
  readonly total: Record<string, Brief>

  constructor(
    items: Record<string, Item> = {},
    private readonly req: Req,
    codes: string[] = [],
  ) {
    makeObservable(this, {
      isFirstLoading: observable,
      dailyQuotesData: observableRef,
      setIsFirstLoading: action,
    })
    this.total = Object.fromEntries(codes.map((code) => [code, new Brief(items[code]?.config ?? {})]))
    if (!codes.length) return
    Store.addDataPerpetual(this.total)
    this.getDailyQuotesData(Store.perpetualGroupMap)
  }

  setIsFirstLoading(isFirst: boolean) {
    this.isFirstLoading = isFirst
  }

  /** Takes a text of the row channel: records joined by ";", their fields by ",". */
  updateData(text: unknown) {
    if (typeof text !== 'string' || !text) return
    for (const record of text.split(';')) {
      const [code = '', ...fields] = record.split(',')
      this.total[code]?.insert(text, ...fields)
    }
    Store.updateDataPerpetualData(this.total)
    this.setIsFirstLoading(false)
  }

  /** Takes a contract's mark price, index price and funding rate. */
  updateInfo(info: PerpetualInfo) {
    const row = this.total[info.code]
    if (!row) return
    row.updateCommonInfo(info as Partial<Brief>)
    Store.updateDataPerpetualInfo(info)
  }

  /** Loads the last day of the groups' contracts; a group that fails is asked for again much later. */
  getDailyQuotesData(groups: Record<string, string[]>) {
    for (const codes of Object.values(groups)) this.loadDay(codes)
  }

  private async loadDay(codes: string[]) {
    const to = Math.round(Date.now() / 1000)
    const fields = { symbols: codes.join(','), resolution: 5, from: to - day, to }
    try {
      const { data } = await this.req.connect({ url: apiPaths.spot.tradingViewHistory, data: fields })
      runInAction(() => {
        this.dailyQuotesData = { ...this.dailyQuotesData, ...data }
      })
    } catch {
      setTimeout(() => this.loadDay(codes), retryWait)
    }
  }
}
