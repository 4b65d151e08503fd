import { action, makeObservable } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { byCode } from '../byCode'
import { QuoteTable } from '../QuoteTable'
import { Brief } from './Brief'
import type { Pairs } from './Item'
import type { NewSpot } from './Trade'

/** The quote rows of all pairs. */
export class Data extends QuoteTable {
  /** The rows by socket code, which may be another than the product code. */
  readonly rows = byCode<Brief>()
  private readonly total: Record<string, Brief> = {}

  constructor(
    private readonly check: Pairs,
    req: Req,
    private readonly newSpots: readonly NewSpot[] = [],
  ) {
    super(req)
    makeObservable(this, { processing: action })
  }

  /** Creates the missing rows and publishes all of them to the market lists. */
  create(codes: string[]) {
    if (!codes.length) return
    for (const code of codes) {
      const row = this.total[code] ?? new Brief(this.check[code]!.config)
      this.total[code] = row
      this.rows[row.code] = row
    }
    Store.addDataSpot(this.total)
  }

  /** Takes a frame of rows: records joined by ";", their fields by ",". */
  processing(text?: string | null) {
    if (text === null || text === undefined) return
    for (const record of text.split(';')) {
      const f = record.split(',')
      const row = this.rows[f[0]!]
      // An invalid price would show as NaN in the lists.
      if (!row || !f[2] || !(Number(f[2]) >= 0)) continue
      row.insert(f[1], f[2], f[3], f[4], f[5], f[6], f[7], f[8], f[9], f[10])
      row.calculateGap()
      row.calculateRate()
    }
    Store.updateDataSpot()
    this.setIsFirstLoading(false)
  }

  /** Loads the price lines of all pairs in the groups. Those of newly listed pairs are stored separately. */
  async getDailyQuotesData(groupMap: Record<string, string[]>) {
    const codes = [...new Set(Object.values(groupMap).flat())]
    const listed = new Set(this.newSpots.map(({ symbol }) => symbol?.toUpperCase()))
    const isListed = (code: string) => listed.has(code)
    await this.loadDay(apiPaths.spot.tradingViewHistory, codes.filter(isListed), 60)
    await this.loadDay(
      apiPaths.quote.history,
      codes.filter((code) => !isListed(code)),
      60,
    )
  }
}
