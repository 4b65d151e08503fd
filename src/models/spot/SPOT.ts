import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { chargeAnswer } from '../productAnswers'
import { Data } from './Data'
import { History } from './History'
import { Item, type Pairs, pairConfig } from './Item'
import { initialPairs } from './initialPairs'
import { Order } from './Order'
import { type NewSpot, newSpot, Trade } from './Trade'

const retryTime = 1000

/** The spot market: its pairs, their quote rows, and all that belongs to one pair or to the user's orders. */
export class SPOT extends Contract {
  readonly total: Pairs = {}
  readonly data: Data
  readonly trade: Trade
  readonly order: Order
  readonly history: History
  readonly newSpotListAll: NewSpot[] = []
  private readonly codeMap: Record<string, string> = {}
  private readonly subscribeCount: Record<string, number> = {}
  private readonly queue: (() => void)[] = []
  private codes: string[] = []
  private socket?: Quote
  private isStarting = false
  private initial = false
  private feeTurn = 0

  constructor(url: string, name: string, req: Req) {
    super(url, name, req)
    this.data = new Data(this.total, req)
    this.trade = new Trade(this.total, req)
    this.order = new Order(req, this.codeMap, this.total)
    this.history = new History(req, this.codeMap, this.total)
  }

  /** The pairs in the order of the configuration. */
  get forChart() {
    return this.codes.map((code) => this.total[code]!)
  }

  /** Registers the pairs and continues loading in the background; each step retries until it succeeds. */
  async start(domains: string[], common: InitialConfig, socket: Quote): Promise<true | undefined> {
    if (this.initial) return true
    // If a second start overlaps the first, its socket is the one to use.
    this.socket = socket
    if (this.isStarting) return undefined
    this.isStarting = true
    try {
      await this.init(common)
      this.register(common)
      this.getNewSpotListAll()
    } catch {
      this.isStarting = false
      background.later(() => this.start(domains, common, this.socket!), retryTime)
    }
    return undefined
  }

  /** Follows one pair's card, book and trades, by socket code. */
  async startChart(code: string) {
    await this.after()
    this.socket?.chartSubscribe(code)
    this.trade.depth[code]?.fetchFullDepth()
  }

  async endChart(code: string) {
    await this.after()
    this.socket?.chartUnsubscribe(code)
    if (!this.socket?.hasChart(code)) this.trade.depth[code]?.stop()
  }

  /** Follows the quote rows for a holder, such as "drawer"; each start needs an end. */
  async startData(key: string) {
    this.subscribeCount[key] = (this.subscribeCount[key] ?? 0) + 1
    await this.after()
    this.socket?.subscribe(Store.getSpotSymbol(), key)
  }

  async endData(key: string) {
    const count = Math.max(0, (this.subscribeCount[key] ?? 0) - 1)
    this.subscribeCount[key] = count
    if (count) return
    await this.after()
    this.socket?.unsubscribe(key)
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

  private async getNewSpotListAll() {
    try {
      const { data } = await this.req.connect({
        url: apiPaths.spot.newspotListAll,
        answer: is.data(is.rows(newSpot)),
      })
      this.newSpotListAll.splice(0, Infinity, ...data)
      this.trade.setSpotConfig(data)
      this.getItemDetail(this.codes)
    } catch {
      background.later(() => this.getNewSpotListAll(), retryTime)
    }
  }

  /** Loads the configurations; a pair that the answer lacks gets no row and no page. */
  private async getItemDetail(codes: string[]) {
    if (!codes.length) return
    this.getTradeDetail()
    try {
      const data = { code: codes.join(';') }
      const request = { url: apiPaths.common.config, data, formData: true }
      const answer = await this.req.connect({ ...request, answer: is.data(is.filled(is.byKey(pairConfig))) })
      const known = codes.filter((code) => answer.data[code])
      for (const code of known) {
        const record = answer.data[code]!
        this.codeMap[code] = record.contractCode
        this.total[code]!.setConfig({ ...record, code })
      }
      this.data.create(known)
      this.trade.create(known)
      this.data.getDailyQuotesData(Store.spotGroupMap)
      this.finishInitial()
    } catch {
      background.later(() => this.getItemDetail(codes), retryTime)
    }
  }

  /** Loads the fees, which depend on who is signed in. A newer load replaces one that is still retrying. */
  private async getTradeDetail(turn = ++this.feeTurn) {
    const code = this.codes.join(';')
    const { chargeUnit, getChargeUnit } = apiPaths.common
    const request = Store.login
      ? { url: chargeUnit, data: { code } }
      : { url: getChargeUnit, data: { code, brand: 'QZR' } }
    try {
      const { data } = await this.req.connect({ ...request, file: true, answer: chargeAnswer })
      if (turn !== this.feeTurn) return
      for (const item of this.forChart) item.charge = data[item.id]
    } catch {
      background.later(() => turn === this.feeTurn && this.getTradeDetail(turn), retryTime)
    }
  }

  private finishInitial() {
    const socket = this.socket!
    this.initial = true
    for (const release of this.queue.splice(0)) release()
    Store.initSpot()
    background.reaction(
      () => Store.login,
      (isSignedIn) => {
        // Also when the session has expired: the list would go stale, with orders that may have been filled.
        if (!isSignedIn) this.order.clear()
        this.getTradeDetail()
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

  /** Until the start has finished, calls wait in their order. */
  private after() {
    return this.initial ? Promise.resolve() : new Promise<void>((resolve) => this.queue.push(resolve))
  }
}
