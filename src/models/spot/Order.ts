import { action, computed, makeObservable, observableRef, observableStruct } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { poll } from '@/core/loading/poll'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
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
  private rawData: readonly SpotOrder[] = []
  private rawProduct: LastPrices = {}
  private isFirstTime = true
  private readonly orders = new Loader({
    ask: () => this.ask(),
    take: ({ data }) => this.take(data),
    isWanted: () => Store.login,
  })
  private readonly holds = new Holds(() => whileInFront(() => this.intervalUpdate()))

  constructor(
    private readonly req: Req,
    private readonly codeMap: Record<string, string>,
    private readonly config: Pairs,
  ) {
    makeObservable<this, 'rawData' | 'rawProduct'>(this, {
      rawData: observableRef,
      rawProduct: observableStruct,
      data: computed,
      updateMarketPrice: action,
      clear: action,
    })
  }

  /** Whether the server has told this user's orders, and whether the last load failed. */
  get isLoaded() {
    return this.orders.isKnown
  }

  get hasFailed() {
    return this.orders.hasFailed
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
    return poll(this.orders, seconds * 1000)
  }

  /** Cancels an order. */
  async revoke(order: { orderId: SpotOrder['id']; price?: string; symbol?: string }) {
    const data = [{ ...order, brand: 'QZR', source: 1 }]
    const request = { url: apiPaths.spot.revoke, type: 'POST', data, payload: true, animate: true } as const
    const answer = await this.req.connect({ ...request, answer: is.reply })
    this.takeChange()
    return answer
  }

  /** The user has placed or cancelled an order: an answer from before doesn't know it. */
  takeChange() {
    this.orders.overtake()
    this.load()
  }

  updateMarketPrice(rows: Prices) {
    this.rawProduct = lastPrices(this.rawData, this.table, rows)
  }

  /** Empties the list and drops pending responses, which belong to the previous user. */
  clear() {
    this.orders.forget()
    this.rawData = []
  }

  /** Loads once more: something may have changed. */
  load() {
    return this.orders.reload()
  }

  private ask() {
    const { createTimeGe, createTimeLe } = orderWindow()
    const data = { _: Date.now(), page: 1, rows: maxOrders, createTimeGe, createTimeLe }
    // Only the first load shows the overlay: on a slow network, repeated ones would keep it up.
    const animate = this.isFirstTime
    this.isFirstTime = false
    return this.req.connect({ url: apiPaths.spot.position, data, animate, answer: ordersAnswer })
  }

  private take(orders: SpotOrder[]) {
    if (hasMoved(this.rawData, orders)) reloadBalances()
    this.rawData = orders
  }

  private get table() {
    return { codeMap: this.codeMap, pairs: this.config }
  }
}
