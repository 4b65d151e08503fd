import type { InitialConfig } from '@/core/engine/InitialConfig'
import { Loader } from '@/core/loading/Loader'
import { Retry } from '@/core/loading/retries'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { BookEngine } from '../BookEngine'
import { Data } from './Data'
import { History } from './History'
import { Item, type PairConfig, type Pairs, pairConfig } from './Item'
import { initialPairs } from './initialPairs'
import { Order } from './Order'
import { type NewSpot, newSpot, Trade } from './Trade'

/** The spot market: its pairs, their quote rows, and all that belongs to one pair or to the user's orders. */
export class SPOT extends BookEngine {
  readonly total: Pairs = {}
  readonly data: Data
  readonly trade: Trade
  readonly order: Order
  readonly history: History
  readonly newSpotListAll: NewSpot[] = []
  private readonly codeMap: Record<string, string> = {}
  private codes: string[] = []
  private isStarting = false
  private readonly retry = new Retry()
  private readonly newSpots = new Loader({
    ask: () => this.req.connect({ url: apiPaths.spot.newspotListAll, answer: is.data(is.list(newSpot)) }),
    take: ({ data }) => {
      this.newSpotListAll.splice(0, Infinity, ...data)
      this.trade.setSpotConfig(data)
      this.configs.load()
    },
  })
  private readonly configs = new Loader({
    ask: () => {
      const request = { url: apiPaths.common.config, data: { code: this.codes.join(';') }, formData: true }
      return this.req.connect({ ...request, answer: is.data(is.filled(is.byKey(pairConfig))) })
    },
    take: ({ data }) => this.takeConfigs(data),
    isWanted: () => this.codes.length > 0,
  })
  /** They depend on who is signed in. Nothing here reads them, so any form will do. */
  private readonly fees = new Loader({
    ask: () => {
      const code = this.codes.join(';')
      const { chargeUnit, getChargeUnit } = apiPaths.common
      const request = Store.login
        ? { url: chargeUnit, data: { code } }
        : { url: getChargeUnit, data: { code, brand: 'QZR' } }
      const answer = is.data(is.orEmpty(is.byKey(is.record({}))))
      return this.req.connect({ ...request, file: true, answer })
    },
    take: ({ data }) => {
      for (const item of this.forChart) item.charge = data[item.id]
    },
    isWanted: () => this.codes.length > 0,
  })

  constructor(url: string, name: string, req: Req) {
    super(url, name, req)
    this.data = new Data(this.total, req, this.newSpotListAll)
    this.trade = new Trade(this.total, req)
    this.order = new Order(req, this.codeMap, this.total)
    this.history = new History(req, this.codeMap, this.total)
  }

  get depth() {
    return this.trade.depth
  }

  protected allCodes() {
    return Store.getSpotSymbol()
  }

  /** The pairs in the order of the configuration. */
  get forChart() {
    return this.codes.map((code) => this.total[code]!)
  }

  /** Registers the pairs and continues loading in the background; each step retries until it succeeds. */
  async start(domains: string[], common: InitialConfig, socket: Quote): Promise<true | undefined> {
    if (this.isStarted) return true
    // If a second start overlaps the first, its socket is the one to use.
    this.socket = socket
    if (this.isStarting) return undefined
    this.isStarting = true
    try {
      await this.init(common)
      this.register(common)
      this.fees.load()
      this.newSpots.load()
    } catch {
      this.isStarting = false
      this.retry.later(() => this.start(domains, common, this.socket!))
    }
    return undefined
  }

  /** Continues the order history; `toast` shows its failures. */
  updateHistory(toast?: (message: string) => void) {
    if (Store.login) this.history.initList(toast, true)
  }

  /** Takes a frame of quote rows, which the order lists follow too. */
  processing(text?: string) {
    this.data.processing(text)
    this.order.updateMarketPrice(this.data.rows)
    this.history.updateMarketPrice(this.data.rows)
  }

  private register(common: InitialConfig) {
    const { codes, zones, groups } = initialPairs(common)
    for (const code of codes) this.total[code] = new Item(code)
    this.codes = codes
    for (const { name, list } of zones) Store.addZone(name, list)
    for (const { name, list } of groups) Store.addSpotGroup(name, list)
    for (const [index, { name, list }] of Store.spotGroup.entries()) {
      const known = list.filter((code) => this.total[code])
      if (known.length < list.length) Store.replaceSpotGroup(index, { name, list: known })
    }
  }

  /** A pair that the answer lacks gets no row and no page. */
  private takeConfigs(configs: Record<string, PairConfig>) {
    const known = this.codes.filter((code) => configs[code])
    for (const code of known) {
      const record = configs[code]!
      this.codeMap[code] = record.contractCode
      this.total[code]!.setConfig({ ...record, code })
    }
    this.data.create(known)
    this.trade.create(known)
    this.data.getDailyQuotesData(Store.spotGroupMap)
    this.finishInitial()
  }

  private finishInitial() {
    const socket = this.socket!
    this.markStarted()
    Store.initSpot()
    background.reaction(
      () => Store.login,
      (isSignedIn) => {
        // Also when the session has expired: the list would go stale, with orders that may have been filled.
        if (!isSignedIn) {
          this.order.clear()
          this.trade.renewTickets()
        }
        this.fees.forget()
        this.fees.load()
      },
    )
    const follow = (kind: 'data' | 'quote' | 'depth' | 'turnover', take: (text?: string) => void) =>
      background.reaction(() => socket[kind], take)
    const { trade } = this
    follow('data', (text) => this.processing(text))
    follow('quote', (text) => trade.processing(text, trade.TYPE.QUOTE))
    follow('depth', (text) => trade.processing(text, trade.TYPE.DEPTH))
    follow('turnover', (text) => trade.processing(text, trade.TYPE.TURNOVER))
  }
}
