import type { Hours } from './Hours'
import { assets, type Product } from './products'
import { Tape } from './Tape'

/** Prices and amounts are counted in whole steps here, so that sums and comparisons are exact. */
type Levels = Map<number, number>
export type Side = 'bids' | 'asks'
type DepthChange = Record<Side, [number, number][]>
export type PublicTrade = { direction: 1 | 2; price: string; size: string; time: number }

const levelsPerSide = 60

/**
 * One product's market: its last price, daily figures, order book and last trade. A price change consumes the
 * levels it passes, records a trade and refills the book, so all of them always agree.
 */
export class Instrument {
  readonly book: Record<Side, Levels> = { bids: new Map(), asks: new Map() }
  readonly tape: Tape
  version = 1
  lastTrade?: PublicTrade
  /** The last price in price steps, and the day's figures. */
  private last: number
  private readonly prev: number
  private high: number
  private low: number
  private volume: number
  private readonly changed: Record<Side, Set<number>> = { bids: new Set(), asks: new Set() }

  constructor(
    readonly product: Product,
    /** The last 24 hours, oldest price first. */
    day: number[],
    private readonly random: () => number,
    private readonly hours: Hours,
  ) {
    const open = day.at(-1)!
    this.last = this.toSteps(open)
    this.prev = this.toSteps(day[0]!)
    this.high = this.toSteps(Math.max(...day))
    this.low = this.toSteps(Math.min(...day))
    const { volatility = 1, turnover = 1 } = assets[product.asset]!
    this.volume = Math.round(((2e8 + random() * 1e8) * turnover) / open)
    // Products on the same asset share one price history.
    const past = { day, dayVolume: this.volume, volatility, seed: day[0]! * 1e4 }
    this.tape = new Tape(past, (time) => hours.closedSince(product, time))
    this.refill()
    this.takeChanges()
  }

  get price() {
    return this.priceText(this.last)
  }

  get previousPrice() {
    return this.priceText(this.prev)
  }

  get bestBid() {
    return Math.max(...this.book.bids.keys())
  }

  get bestAsk() {
    return Math.min(...this.book.asks.keys())
  }

  priceText(steps: number) {
    return (steps / 10 ** this.product.priceDigit).toFixed(this.product.priceDigit)
  }

  sizeText(steps: number) {
    return (steps / 10 ** this.product.sizeDigit).toFixed(this.product.sizeDigit)
  }

  toSteps(price: number) {
    return Math.round(price * 10 ** this.product.priceDigit)
  }

  /** Moves the market to a new price. */
  moveTo(price: number, time: number) {
    const next = Math.max(1, this.toSteps(price))
    const isBuy = next > this.last || (next === this.last && this.random() < 0.5)
    for (const level of this.book.asks.keys()) if (level <= next) this.setLevel('asks', level, 0)
    for (const level of this.book.bids.keys()) if (level >= next) this.setLevel('bids', level, 0)
    this.last = next
    this.high = Math.max(this.high, next)
    this.low = Math.min(this.low, next)
    const size = this.someSize()
    // The day's volume and the bars count coins, also where the trades count contracts.
    const traded = ((size / 10 ** this.product.sizeDigit) * this.unitValue) / Number(this.price)
    // All markets make about as many trades, so a busy market's volume is scaled up.
    const coins = (traded * (assets[this.product.asset]!.turnover ?? 1)) / 3
    this.volume += coins
    this.tape.record(time, Number(this.price), coins)
    this.lastTrade = { direction: isBuy ? 1 : 2, price: this.price, size: this.sizeText(size), time }
    this.refill()
  }

  /** The record of the row channel. */
  row() {
    const [bid, ask] = [this.bestBid, this.bestAsk]
    return [
      this.product.contractCode,
      this.last > this.prev ? 1 : 0,
      this.price,
      this.previousPrice,
      this.priceText(bid),
      this.sizeText(this.book.bids.get(bid) ?? 0),
      this.priceText(ask),
      this.sizeText(this.book.asks.get(ask) ?? 0),
      this.priceText(this.high),
      this.priceText(this.low),
      this.volume.toFixed(2),
    ].join(',')
  }

  /** The record of the quote card. */
  card(now: number) {
    const change = ((this.last - this.prev) / this.prev) * 100
    return {
      symbol: this.product.contractCode,
      price: Number(this.price),
      prev: Number(this.previousPrice),
      settle_price_yes: Number(this.previousPrice),
      close: Number(this.price),
      volume: Number(this.volume.toFixed(2)),
      max: Number(this.priceText(this.high)),
      min: Number(this.priceText(this.low)),
      one_hour_percentage: Number((change / 8).toFixed(2)),
      eight_hour_percentage: Number((change / 2).toFixed(2)),
      seven_day_percentage: Number((change * 2.4).toFixed(2)),
      thirty_day_percentage: Number((change * 5.1).toFixed(2)),
      now: Math.floor((this.hours.closedSince(this.product, now) ?? now) / 1000),
    }
  }

  levels(side: Side, size = Number.POSITIVE_INFINITY): [number, number][] {
    const sorted = [...this.book[side]].sort(([a], [b]) => (side === 'bids' ? b - a : a - b))
    return sorted
      .slice(0, size)
      .map(([price, amount]) => [Number(this.priceText(price)), Number(this.sizeText(amount))])
  }

  /** The book's changes since the last call, as a new version; undefined when nothing changed. */
  takeChanges(): DepthChange | undefined {
    if (!this.changed.bids.size && !this.changed.asks.size) return undefined
    const changesOf = (side: Side) =>
      [...this.changed[side]].map((price): [number, number] => [
        Number(this.priceText(price)),
        Number(this.sizeText(this.book[side].get(price) ?? 0)),
      ])
    const change = { bids: changesOf('bids'), asks: changesOf('asks') }
    this.changed.bids.clear()
    this.changed.asks.clear()
    this.version += 1
    return change
  }

  private setLevel(side: Side, price: number, amount: number) {
    if (amount > 0) this.book[side].set(price, amount)
    else this.book[side].delete(price)
    this.changed[side].add(price)
  }

  /** A contract is worth some tens of dollars. */
  private get unitValue() {
    return this.product.kind === 'perpetual' ? 40 : Number(this.price)
  }

  private someSize() {
    const dollars = 50 + this.random() ** 3 * 20000
    return Math.max(1, Math.round((dollars / this.unitValue) * 10 ** this.product.sizeDigit))
  }

  /** Keeps both sides full near the price, drops distant levels, and varies the size of a few. */
  private refill() {
    for (const side of ['bids', 'asks'] as const) {
      const away = side === 'bids' ? -1 : 1
      const levels = this.book[side]
      for (let step = 1; levels.size < levelsPerSide; step += 1 + Math.floor(this.random() * 3)) {
        const price = this.last + away * step
        if (price < 1) break
        if (!levels.has(price)) this.setLevel(side, price, this.someSize())
      }
      if (!levels.has(this.last + away)) this.setLevel(side, this.last + away, this.someSize())
      const farthest = [...levels.keys()].sort((a, b) => (a - b) * away)
      for (const price of farthest.slice(levelsPerSide)) this.setLevel(side, price, 0)
      const breathing = farthest[Math.floor(this.random() * Math.min(12, levels.size))]
      if (breathing !== undefined && levels.has(breathing)) this.setLevel(side, breathing, this.someSize())
    }
  }
}
