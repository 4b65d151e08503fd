import { random } from '../random'
import { Hours } from './Hours'
import { Instrument } from './Instrument'
import { assets, products } from './products'

const daySteps = 288
/** Milliseconds between two prices of the history. */
const stepTime = 300_000
/** How far a price usually moves in that time, as a share of it. */
const stepSize = 0.0016
/** The share of the assets that move with a tick. */
const moving = 0.6

/** All prices. Each asset has its own random walk, which every product on it follows. */
export class Market {
  readonly instruments = new Map<string, Instrument>()
  private readonly random: () => number
  private readonly prices = new Map<string, number>()
  /** The last 24 hours of each asset, one price every five minutes. */
  private readonly days = new Map<string, number[]>()
  /** The assets whose price was set since the last tick. */
  private readonly justSet = new Set<string>()

  constructor(
    seed: number,
    readonly hours = new Hours(),
    /** Milliseconds that a tick stands for. */
    private readonly pace = 250,
  ) {
    this.random = random(seed)
    for (const [asset, { open }] of Object.entries(assets)) {
      const day = [open]
      for (let step = 1; step < daySteps; step += 1) day.unshift(this.stepped(asset, day[0]!, stepTime))
      this.days.set(asset, day)
      this.prices.set(asset, open)
    }
    for (const product of products) {
      const day = this.days.get(product.asset)!
      const instrument = new Instrument(product, day, this.random, hours)
      this.instruments.set(product.contractCode, instrument)
    }
  }

  /** The instrument by its channel code; the codes of the products are unique here. */
  instrument(code: string) {
    return this.instruments.get(code)
  }

  /** One tick: some assets move, and their open markets with them. Returns the products that moved. */
  tick(now: number): Instrument[] {
    const open = [...this.instruments.values()].filter(({ product }) => !this.hours.isClosed(product, now))
    for (const asset of new Set(open.map(({ product }) => product.asset))) {
      if (this.justSet.has(asset) || this.random() >= moving) continue
      this.prices.set(asset, this.stepped(asset, this.prices.get(asset)!, this.pace / moving))
    }
    const moved = open.filter((instrument) => {
      if (this.justSet.has(instrument.product.asset)) return true
      const price = this.prices.get(instrument.product.asset)!
      const { priceDigit } = instrument.product
      const isResting = price.toFixed(priceDigit) === instrument.price
      if (isResting && this.random() < 0.7) return false
      // Buyers pay a step more than sellers get, so a coin whose steps are large trades at two prices in turn.
      const spread = isResting && this.random() < 0.5 ? 10 ** -priceDigit : 0
      instrument.moveTo(price + spread, now)
      return true
    })
    this.justSet.clear()
    return moved
  }

  /** Sets an asset's price, for tests that need a certain market. The next tick publishes exactly that price. */
  setPrice(asset: string, price: number, now = Date.now()) {
    this.prices.set(asset, price)
    this.justSet.add(asset)
    for (const instrument of this.instruments.values()) {
      if (instrument.product.asset === asset) instrument.moveTo(price, now)
    }
  }

  /** A product's last day as `count` prices, oldest first. */
  day(asset: string, count: number): number[] {
    const day = [...(this.days.get(asset) ?? []), this.prices.get(asset) ?? 0]
    return Array.from(
      { length: count },
      (_, index) => day[Math.round((index / (count - 1)) * (day.length - 1))]!,
    )
  }

  /** The price after some milliseconds. It is equally wild in the history and live, however long the steps are. */
  private stepped(asset: string, price: number, time: number) {
    const share = time / stepTime
    const drift = (this.random() + this.random() + this.random() - 1.5) * 2 * stepSize * Math.sqrt(share)
    // The walk is pulled back to its start, so that prices stay realistic in a long run.
    const home = (share * (assets[asset]!.open - price)) / price / 2000
    return price * (1 + drift * (assets[asset]!.volatility ?? 1) + home)
  }
}
