import { action, makeObservable, observable, observableRef } from 'mobx'
import { Core } from '@/core/Core'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { Brief } from './Brief'
import type { Pairs } from './Item'

type Lines = Record<string, number[]>

const daySeconds = 86400
const linesRetry = 300000

/** The quote rows of all pairs, and the small price lines that lists draw beside them. */
export class Data {
  isFirstLoading = true
  /** The last day's prices by product code. */
  dailyQuotesData: Lines = {}
  /** The rows by socket code, which may be another than the product code. */
  readonly rows: Record<string, Brief> = {}
  private readonly total: Record<string, Brief> = {}

  constructor(
    private readonly check: Pairs,
    private readonly req: Req,
  ) {
    makeObservable<this, 'keepLines'>(this, {
      isFirstLoading: observable,
      dailyQuotesData: observableRef,
      processing: action,
      setIsFirstLoading: action,
      keepLines: action,
    })
  }

  /** Makes the missing rows and hands all of them to the market lists. */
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
      // What is no price would stand in the lists as NaN.
      if (!row || !f[2] || !(Number(f[2]) >= 0)) continue
      row.insert(f[1], f[2], f[3], f[4], f[5], f[6], f[7], f[8], f[9], f[10])
      row.calculateGap()
      row.calculateRate()
    }
    Store.updateDataSpot()
    this.setIsFirstLoading(false)
  }

  setIsFirstLoading(isFirst: boolean) {
    this.isFirstLoading = isFirst
  }

  /** Loads the price lines of all pairs in the groups. The newly listed ones are kept in a place of their own. */
  async getDailyQuotesData(groupMap: Record<string, string[]>) {
    const codes = [...new Set(Object.values(groupMap).flat())]
    const listed = new Set(Core.Launcher.spot.newSpotListAll.map(({ symbol }) => symbol?.toUpperCase()))
    const own = await this.lines(
      apiPaths.spot.tradingViewHistory,
      codes.filter((code) => listed.has(code)),
    )
    const others = await this.lines(
      apiPaths.quote.history,
      codes.filter((code) => !listed.has(code)),
    )
    this.keepLines({ ...own, ...others })
  }

  private keepLines(lines: Lines) {
    this.dailyQuotesData = { ...this.dailyQuotesData, ...lines }
  }

  private async lines(url: string, codes: string[]): Promise<Lines> {
    if (!codes.length) return {}
    const to = Math.round(Date.now() / 1000)
    const data = { symbols: codes.join(','), resolution: 60, from: to - daySeconds, to }
    try {
      return (await this.req.connect<{ data?: Lines }>({ url, data })).data ?? {}
    } catch {
      setTimeout(async () => this.keepLines(await this.lines(url, codes)), linesRetry)
      return {}
    }
  }
}
