import {
  action,
  computed,
  makeObservable,
  observable,
  observableRef,
  observableStruct,
  runInAction,
} from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Holds } from '@/core/timing/Holds'
import { whileInFront } from '@/core/timing/whileInFront'
import { coinDigits } from '@/core/trading/coinDigits'
import { reloadBalances } from './account'
import type { Pairs } from './Item'
import {
  filledShare,
  type LastPrices,
  lastPrices,
  orderRow,
  ordersAnswer,
  orderWindow,
  type Prices,
  type SpotOrder,
} from './orderRows'

const maxOrders = 100

/** Whether an order was filled or cancelled, also in part: that moves money. */
const hasMoved = (before: readonly SpotOrder[], after: readonly SpotOrder[]) => {
  const filled = new Map(after.map(({ id, opVolume }) => [id, opVolume]))
  return before.some(({ id, opVolume }) => !filled.has(id) || filled.get(id) !== opVolume)
}

/** The user's open spot orders, polled while a screen needs them. */
export class Order {
  /** The server has answered since the user signed in. */
  isLoaded = false
  hasFailed = false
  private rawData: readonly SpotOrder[] = []
  private rawProduct: LastPrices = {}
  private isFirstTime = true
  private turn = 0
  /** The load whose answer the list shows. */
  private shownTurn = 0
  private readonly holds = new Holds(() => whileInFront(() => this.intervalUpdate()))

  constructor(
    private readonly req: Req,
    private readonly codeMap: Record<string, string>,
    private readonly config: Pairs,
  ) {
    makeObservable<this, 'rawData' | 'rawProduct'>(this, {
      isLoaded: observable,
      hasFailed: observable,
      rawData: observableRef,
      rawProduct: observableStruct,
      data: computed,
      updateMarketPrice: action,
      clear: action,
    })
  }

  get data() {
    return this.rawData.map((order) => ({
      ...orderRow(order, this.table, this.rawProduct),
      symbol: order.commodityName,
      rate: filledShare(order.opVolume, order.volume),
    }))
  }

  /** Unlike `data`, it doesn't change with the quotes. */
  get count() {
    return this.rawData.length
  }

  get sysPriceCoinPrecision() {
    return coinDigits('USDT')
  }

  /** Keeps the list fresh, while the app is in front, until the returned function is called. Holds are counted. */
  hold() {
    if (this.holds.isHeld) this.load()
    return this.holds.hold()
  }

  /** Loads at once and then every `seconds`, until the returned function is called. */
  intervalUpdate(seconds = 5) {
    this.load()
    const timer = setInterval(() => this.load(), seconds * 1000)
    return () => clearInterval(timer)
  }

  /** Cancels an order. The list follows at the next load. */
  revoke(order: { orderId: SpotOrder['id']; price?: string; symbol?: string }) {
    const data = [{ ...order, brand: 'QZR', source: 1 }]
    return this.req.connect({
      url: apiPaths.spot.revoke,
      type: 'POST',
      data,
      payload: true,
      animate: true,
      answer: is.reply,
    })
  }

  updateMarketPrice(rows: Prices) {
    this.rawProduct = lastPrices(this.rawData, this.table, rows)
  }

  /** Empties the list and drops pending responses, which belong to the previous user. */
  clear() {
    this.rawData = []
    this.isLoaded = false
    this.hasFailed = false
    this.shownTurn = ++this.turn
  }

  async load() {
    const turn = ++this.turn
    const { createTimeGe, createTimeLe } = orderWindow()
    const data = { _: Date.now(), page: 1, rows: maxOrders, createTimeGe, createTimeLe }
    // Only the first load shows the overlay: on a slow network, repeated ones would keep it up.
    const animate = this.isFirstTime
    this.isFirstTime = false
    try {
      const answer = await this.req.connect({
        url: apiPaths.spot.position,
        data,
        animate,
        answer: ordersAnswer,
      })
      if (turn < this.shownTurn) return
      this.shownTurn = turn
      const orders = answer.data
      if (hasMoved(this.rawData, orders)) reloadBalances()
      runInAction(() => {
        this.rawData = orders
        this.isLoaded = true
        this.hasFailed = false
      })
    } catch {
      // The next load tries again.
      runInAction(() => {
        this.hasFailed ||= turn > this.shownTurn
      })
    }
  }

  private get table() {
    return { codeMap: this.codeMap, pairs: this.config }
  }
}
