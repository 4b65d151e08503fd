import { action, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { Products } from '../products/Item'
import { Brief } from './Brief'
import { codeOf, rowFrame } from './rowFrame'

const dailyRetry = 300000
const day = 86400

/** The quote rows of all margin products, and their price lines of the last day. */
export class Data {
  isFirstLoading = true
  dailyQuotesData: Record<string, number[] | undefined> = {}
  private readonly total: Record<string, Brief> = {}
  private readonly fastCheck = new Map<string, Brief>()

  constructor(
    private readonly check: Products,
    private readonly req: Req,
  ) {
    makeObservable(this, {
      isFirstLoading: observable,
      dailyQuotesData: observableRef,
      processing: action,
      setIsFirstLoading: action,
    })
  }

  /** Makes or refreshes the rows of the named products and files them in the global store. */
  create(names: string[]) {
    if (!names.length) return
    for (const name of names) {
      const config = this.check[name]?.config
      if (!config) continue
      const row = this.total[name] ?? new Brief(config)
      row.updateCode(config.contractCode ?? '')
      this.total[name] = row
      this.fastCheck.set(row.code, row)
    }
    Store.addData(this.total)
  }

  processing(text?: string) {
    if (!text) return
    for (const record of rowFrame(text).records) this.fastCheck.get(codeOf(record))?.insert(record)
    Store.updateData()
    this.setIsFirstLoading(false)
  }

  setIsFirstLoading(isFirstLoading: boolean) {
    this.isFirstLoading = isFirstLoading
  }

  async getDailyQuotesData(groups: Record<string, string[]>): Promise<void> {
    const names = [...new Set(Object.values(groups).flat())]
    const now = Date.now() / 1000
    const data = {
      symbols: names.join(','),
      resolution: 60,
      from: Math.round(now - day),
      to: Math.round(now),
    }
    try {
      const answer = await this.req.connect<{ data?: Record<string, number[]> }>({
        url: apiPaths.quote.history,
        data,
      })
      const lines = Object.fromEntries(names.map((name) => [name, answer.data?.[name]]))
      runInAction(() => {
        this.dailyQuotesData = { ...this.dailyQuotesData, ...lines }
      })
    } catch {
      setTimeout(() => this.getDailyQuotesData(groups), dailyRetry)
    }
  }
}
