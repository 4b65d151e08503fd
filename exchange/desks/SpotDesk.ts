/*
 * Runs spot orders from placing to filling or cancelling. place() sets aside the funds of a limit
 * order, stores the order and matches it at once; tick() matches the open ones again when the
 * market moves. A match walks the book level by level, and a fill moves coins in the user's spot
 * account, writes two ledger rows and adds to the order's sums. While a limit order is open, the
 * amount held for it is that of its unfilled rest at the limit price, which both fill() and
 * cancel() rely on.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import type { Product } from '../market/products'
import type { User } from '../Users'

/** What a client asks for. A market order has no price. */
type SpotTicket = {
  product: Product
  isBuy: boolean
  price?: BigNumber
  volume: BigNumber
  /** The order's total as the client calculated it. */
  total?: BigNumber
}

const state = { open: 3, cancelled: 6, partlyFilled: 7, filled: 8 }
const feeRate = 0.001

class SpotOrder {
  filled = new BigNumber(0)
  /** Value of the filled part, in the quote coin. */
  notional = new BigNumber(0)
  /** In the coin received. */
  fee = new BigNumber(0)
  isOpen = true
  updateTime: number

  constructor(
    readonly id: number,
    readonly user: User,
    readonly ticket: SpotTicket,
    readonly createTime: number,
  ) {
    this.updateTime = createTime
  }

  get rest() {
    return this.ticket.volume.minus(this.filled)
  }

  get status() {
    if (this.rest.isZero()) return state.filled
    // In bignumber.js isPositive() is also true for zero, hence the second test. A partly filled
    // order reports 7 whether it still waits or is closed, so only isOpen tells the two apart.
    if (this.filled.isPositive() && !this.filled.isZero()) return state.partlyFilled
    return this.isOpen ? state.open : state.cancelled
  }

  record() {
    const { product, isBuy, price, volume } = this.ticket
    // With nothing filled the division would be 0 / 0, which gives NaN.
    const average = this.filled.isZero() ? new BigNumber(0) : this.notional.div(this.filled)
    return {
      id: this.id,
      commodity: product.code,
      commodityName: product.name.split(';')[0],
      buy: isBuy,
      srcCurrency: isBuy ? product.currency : product.base,
      desCurrency: isBuy ? product.base : product.currency,
      price: Number(price ?? 0),
      opPrice: Number(average.toFixed(product.priceDigit)),
      volume: volume.toNumber(),
      opVolume: this.filled.toNumber(),
      orVolume: this.rest.toNumber(),
      amount: Number((price ? price.times(volume) : this.notional).toFixed(8)),
      charge: Number(this.fee.toFixed(8)),
      type: price ? 0 : 1,
      status: this.status,
      createTime: this.createTime,
      updateTime: this.updateTime,
    }
  }
}

/** Takes spot orders. What crosses the book is filled at the book's prices, the rest when the market gets there. */
export class SpotDesk {
  private readonly orders: SpotOrder[] = []

  constructor(readonly exchange: Exchange) {}

  /** Called at every move of the market, after the prices. */
  tick(now: number) {
    for (const order of this.orders) if (order.isOpen) this.match(order, now)
  }

  place(user: User, ticket: SpotTicket, now = Date.now()) {
    const { product, price, volume, isBuy } = ticket
    // Ids count from 1 and stay unique because orders are only ever appended to the list, never
    // removed.
    const order = new SpotOrder(this.orders.length + 1, user, ticket, now)
    // A market order freezes nothing. A sale needs its whole volume free, a purchase just some
    // quote coin, since payable() later cuts it to the balance. A refusal here leaves no order
    // behind.
    if (price) user.spot.freeze(...this.held(order, price, volume))
    else if (isBuy ? user.spot.free(product.currency).isZero() : user.spot.free(product.base).lt(volume)) {
      throw new Refusal('Insufficient balance')
    }
    this.orders.push(order)
    this.match(order, now)
    // A market order never waits: what the book or the balance could not fill is dropped, and
    // tick() passes over it.
    if (!price) order.isOpen = false
    return order.record()
  }

  cancel(user: User, id: number, now = Date.now()) {
    const order = this.orders.find((candidate) => candidate.id === id && candidate.user === user)
    if (!order?.isOpen) throw new Refusal('The order is not open any more')
    order.isOpen = false
    order.updateTime = now
    // The price is set here, because place() closes market orders before it returns. Filled parts
    // were released by fill(), so only the rest is still held.
    user.spot.release(...this.held(order, order.ticket.price!, order.rest))
  }

  /** A user's orders in a time range, the newest first. */
  list(user: User, isOpen: boolean, from: number, to: number) {
    // filter() returns a new array, so reverse() does not disturb the stored sequence that tick()
    // follows.
    return this.orders
      .filter((order) => order.user === user && order.isOpen === isOpen)
      .filter(({ createTime }) => createTime >= from && createTime <= to)
      .reverse()
      .map((order) => order.record())
  }

  /** The orders that a user has sent, as plain texts, the oldest first. */
  received(user: User) {
    return this.orders
      .filter((order) => order.user === user)
      .map(({ ticket: { product, isBuy, price, volume, total } }) => ({
        pair: product.code,
        isBuy,
        price: price?.toFixed(),
        volume: volume.toFixed(),
        total: total?.toFixed(),
      }))
  }

  private match(order: SpotOrder, now: number) {
    const { product, isBuy, price: limit } = order.ticket
    const levels = this.exchange.market.instrument(product.contractCode)!.levels(isBuy ? 'asks' : 'bids')
    for (const [price, amount] of levels) {
      // With a buy limit of 100, asks at 99 and 100 are reached and one at 101 ends the walk.
      // Stopping there relies on levels that run from the best price to the worst.
      const isReached = !limit || (isBuy ? limit.gte(price) : limit.lte(price))
      if (!isReached || order.rest.isZero()) break
      const most = limit || !isBuy ? order.rest : this.payable(order, price)
      this.fill(order, new BigNumber(price), BigNumber.min(order.rest, amount, most), now)
    }
    if (order.rest.isZero()) order.isOpen = false
  }

  /** A market buy is limited to what the balance can pay for. */
  private payable({ user, ticket: { product } }: SpotOrder, price: number) {
    // Rounding down keeps the cost within the balance: 100 free at a price of 30 with two size
    // digits gives 3.33, which costs 99.90. It is worked out anew at each level, as the fill
    // before has spent some.
    return user.spot.free(product.currency).div(price).dp(product.sizeDigit, BigNumber.ROUND_DOWN)
  }

  private fill(order: SpotOrder, price: BigNumber, amount: BigNumber, now: number) {
    if (amount.isZero()) return
    const { user, ticket } = order
    const { product, isBuy, price: limit } = ticket
    const notional = price.times(amount)
    // The hold was made at the limit price but the book's price is paid. Buying 2 at 98 with a
    // limit of 100 releases 200 and takes 196, so the user keeps the other 4.
    if (limit) {
      user.spot.release(...this.held(order, limit, amount))
    }
    user.spot.take(isBuy ? product.currency : product.base, isBuy ? notional : amount)
    const received = isBuy ? amount : notional
    // The fee comes off the coin received: a purchase of 0.1 credits 0.0999 and adds 0.0001 to the
    // order's fee.
    const fee = received.times(feeRate)
    user.spot.add(isBuy ? product.base : product.currency, received.minus(fee))
    const [paidIn, receivedIn] = isBuy ? [product.currency, product.base] : [product.base, product.currency]
    const trade = { explain: `${isBuy ? 'Buy' : 'Sell'} ${product.base}`, createTime: now }
    note(user, ['spot'], {
      ...trade,
      type: MONEY_OUT,
      currency: paidIn,
      money: (isBuy ? notional : amount).toNumber(),
    })
    note(user, ['spot'], {
      ...trade,
      type: MONEY_IN,
      currency: receivedIn,
      money: received.minus(fee).toNumber(),
    })
    order.filled = order.filled.plus(amount)
    order.notional = order.notional.plus(notional)
    order.fee = order.fee.plus(fee)
    order.updateTime = now
  }

  /** The coin and the amount that are set aside for a part of an order. */
  private held({ ticket: { product, isBuy } }: SpotOrder, price: BigNumber, volume: BigNumber) {
    // The amount is proportional to the volume, so the releases for single fills and for the
    // cancelled rest add up to what was frozen.
    return isBuy ? ([product.currency, price.times(volume)] as const) : ([product.base, volume] as const)
  }
}
