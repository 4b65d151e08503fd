import type { DataLoader, DataLoaderGetBarsParams, DataLoaderSubscribeBarParams } from 'klinecharts'
import { firstPause, nextPause } from '@/core/loading/pauses'
import type { Quote } from '../protocol'
import { nextStart, startAt } from './barTimes'
import { fetchBars } from './fetchBars'
import type { Product } from './productOf'
import type { Bar } from './readBars'

export type FeedState = 'loading' | 'ready' | 'empty' | 'failed' | 'olderFailed'
type Tick = { price: number; volume: number; time: number }
type Listener = {
  onState(state: FeedState): void
  /** Quotes have been missed for whole bars; only the history has them. */
  onGap(): void
}

/** Gives the chart its bars: the history page by page, and the newest bar from the quotes. */
export class BarFeed implements DataLoader {
  private product?: Product
  private minutes = 1
  private turn = 0
  private newest?: Bar
  private tick?: Tick
  /** How far the server's clock is ahead of the device's. */
  private clockOffset = 0
  private push?: (bar: Bar) => void
  private failedLoad?: DataLoaderGetBarsParams
  private retryTimer?: ReturnType<typeof setTimeout>
  private retryPause = firstPause
  private barTimer?: ReturnType<typeof setTimeout>

  constructor(private readonly listener: Listener) {}

  get now() {
    return Date.now() + this.clockOffset
  }

  /** Sets the product and resolution for the next loads. */
  select(product: Product, minutes: number) {
    if (product.symbol !== this.product?.symbol) this.tick = undefined
    this.product = product
    this.minutes = minutes
  }

  getBars(load: DataLoaderGetBarsParams) {
    if (load.type === 'init') this.listener.onState('loading')
    return this.load(load)
  }

  subscribeBar({ callback }: Pick<DataLoaderSubscribeBarParams, 'callback'>) {
    this.push = callback
    this.catchUp()
  }

  unsubscribeBar() {
    this.push = undefined
    clearTimeout(this.barTimer)
  }

  retry() {
    if (this.failedLoad) this.load(this.failedLoad)
  }

  takeQuote(quote: Quote) {
    const before = this.tick
    const tick = {
      price: Number(quote.price),
      volume: Number(quote.volume) || 0,
      time: quote.now ? quote.now * 1000 : this.now,
    }
    if (!(tick.price > 0)) return
    this.tick = tick
    // The first quote may be the last of a market that has closed since: it opens no bar and sets no clock.
    if (!before) return this.catchUp()
    if (tick.price === before.price && tick.volume === before.volume) return
    if (Math.abs(tick.time - this.now) > 2000) this.clockOffset = tick.time - Date.now()
    if (!this.push) return
    const hasGap = tick.time - before.time > 2 * this.minutes * 60_000
    this.move(tick, Math.max(0, tick.volume - before.volume))
    this.openNextOnTime()
    if (hasGap) this.listener.onGap()
  }

  private async load(load: DataLoaderGetBarsParams) {
    const turn = ++this.turn
    const isFirst = load.type === 'init'
    clearTimeout(this.retryTimer)
    this.failedLoad = undefined
    if (!this.product) return
    const until = load.timestamp === null ? this.now : load.timestamp - 1
    const bars = await fetchBars(this.product, this.minutes, until).catch(() => undefined)
    if (turn !== this.turn) return
    if (!bars) {
      this.failedLoad = load
      this.retryTimer = setTimeout(() => this.retry(), this.retryPause)
      this.retryPause = nextPause(this.retryPause)
      return this.listener.onState(isFirst ? 'failed' : 'olderFailed')
    }
    this.retryPause = firstPause
    if (isFirst) this.newest = bars.at(-1)
    this.listener.onState(this.newest ? 'ready' : 'empty')
    load.callback(bars, { forward: bars.length > 0 })
  }

  /** Updates the newest bar with the last quote, if the quote falls within it. */
  private catchUp() {
    const { tick, newest } = this
    if (!this.push || !tick || !newest) return
    if (tick.time >= newest.timestamp && this.startOf(tick.time) === newest.timestamp) this.move(tick, 0)
  }

  private startOf(time: number) {
    const known = this.newest?.timestamp ?? 0
    return startAt(Math.max(time, known), known, this.minutes)
  }

  private move({ price, time }: Pick<Tick, 'price' | 'time'>, volume: number) {
    const last = this.newest
    const timestamp = this.startOf(time)
    const open = last && timestamp <= nextStart(last.timestamp, this.minutes) ? last.close : price
    const bar = last?.timestamp === timestamp ? last : { timestamp, open, high: open, low: open, volume: 0 }
    this.newest = {
      ...bar,
      high: Math.max(bar.high, price),
      low: Math.min(bar.low, price),
      close: price,
      volume: bar.volume + volume,
    }
    if (!last) this.listener.onState('ready')
    this.push?.(this.newest)
  }

  /** Only a trade starts this timer, so an idle market gets no run of empty bars. */
  private openNextOnTime() {
    if (!this.newest) return
    const next = { price: this.newest.close, time: nextStart(this.newest.timestamp, this.minutes) }
    const wait = next.time - this.now
    clearTimeout(this.barTimer)
    // A timer can't wait for weeks.
    if (wait < 2 ** 31) this.barTimer = setTimeout(() => this.move(next, 0), wait)
  }
}
