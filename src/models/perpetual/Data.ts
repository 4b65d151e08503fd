import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { type PerpetualInfo, Store } from '@/core/Store'
import { byCode } from '../byCode'
import { QuoteTable } from '../QuoteTable'
import { Brief } from './Brief'
import type { Item } from './Item'

/** The quote rows of all contracts. */
export class Data extends QuoteTable {
  readonly total = byCode<Brief>()

  constructor(items: Record<string, Item> = {}, req: Req, codes: string[] = []) {
    super(req)
    for (const code of codes) this.total[code] = new Brief(items[code]?.config ?? {})
    if (!codes.length) return
    Store.addDataPerpetual(this.total)
    this.getDailyQuotesData(Store.perpetualGroupMap)
  }

  /** Takes a text of the row channel: records joined by ";", their fields by ",". */
  updateData(text: unknown) {
    if (typeof text !== 'string' || !text) return
    for (const record of text.split(';')) {
      const [code = '', ...fields] = record.split(',')
      const [, price] = fields
      if (price && Number(price) >= 0) this.total[code]?.insert(text, ...fields)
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

  /** Loads the price lines of all contracts, group by group. */
  getDailyQuotesData(groups: Record<string, string[]>) {
    for (const codes of Object.values(groups)) this.loadDay(apiPaths.spot.tradingViewHistory, codes, 5)
  }
}
