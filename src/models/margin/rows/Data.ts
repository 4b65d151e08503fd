import { action, makeObservable } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { QuoteTable } from '../../QuoteTable'
import type { Products } from '../products/Item'
import { Brief } from './Brief'
import { rowFrame } from './rowFrame'

/** The quote rows of all margin products. */
export class Data extends QuoteTable {
  private readonly total: Record<string, Brief> = {}
  private readonly fastCheck = new Map<string, Brief>()

  constructor(
    private readonly check: Products,
    req: Req,
  ) {
    super(req)
    makeObservable(this, { processing: action })
  }

  /** Creates or refreshes the rows of the named products and registers them in the global store. */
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
    rowFrame(text).records.forEach((record, code) => {
      this.fastCheck.get(code)?.insert(record)
    })
    Store.updateData()
    this.setIsFirstLoading(false)
  }

  /** Loads the price lines of all products in the groups. */
  getDailyQuotesData(groups: Record<string, string[]>) {
    return this.loadDay(apiPaths.quote.history, [...new Set(Object.values(groups).flat())], 60)
  }
}
