import { random } from '../random'
import { Instrument } from './Instrument'
import { assets, products } from './products'

const daySteps = 288

/** All prices. Each asset walks on its own; every product on it follows. */
export class Market {
  readonly instruments = new Map<string, Instrument>()
  private readonly random: () => number
  private readonly prices = new Map<string, number>()
  /** The last 24 hours of each asset, one price every five minutes. */
  private readonly days = new Map<string, number[]>()

  constructor(seed: number) {
    this.random = random(seed)
    for (const [asset, { open }] of Object.entries(assets)) {
      const day = [open]
      for (let step = 1; step < daySteps; step += 1) day.unshift(this.stepped(asset, day[0]!, 0.0016))
      this.days.set(asset, day)
      this.prices.set(asset, open)
    }
    for (const product of products) {
      const day = this.days.get(product.asset)!
      const instrument = new Instrument(product, day, this.random)
      this.instruments.set(product.contractCode, instrument)
    }
  }

  /** The instrument by its channel code; the codes of the products are unique here. */
  instrument(code: string) {
    return this.instruments.get(code)
  }

  /** One moment passes: some assets move, and their products with them. Answers the products that moved. */
  tick(now: number): Instrument[] {
    for (const [asset, price] of this.prices) {
      if (this.random() < 0.6) this.prices.set(asset, this.stepped(asset, price, 0.0002))
    }
    return [...this.instruments.values()].filter((instrument) => {
      const price = this.prices.get(instrument.product.asset)!
      if (price.toFixed(instrument.product.priceDigit) === instrument.price && this.random() < 0.7)
        return false
      instrument.moveTo(price, now)
      return true
    })
  }

  /** Sets an asset's price, for tests that need a certain market. The next tick starts from there. */
  setPrice(asset: string, price: number, now = Date.now()) {
    this.prices.set(asset, price)
    for (const instrument of this.instruments.values()) {
      if (instrument.product.asset === asset) instrument.moveTo(price, now)
    }
  }

  /** A product's last day as so many prices, oldest first. */
  day(asset: string, count: number): number[] {
    const day = [...(this.days.get(asset) ?? []), this.prices.get(asset) ?? 0]
    return Array.from(
      { length: count },
      (_, index) => day[Math.round((index / (count - 1)) * (day.length - 1))]!,
    )
  }

  private stepped(asset: string, price: number, size: number) {
    const drift = (this.random() + this.random() + this.random() - 1.5) * 2 * size
    // The walk is drawn back to where it began, so that a long run keeps believable prices.
    const home = (assets[asset]!.open - price) / price / 2000
    return price * (1 + drift * (assets[asset]!.volatility ?? 1) + home)
  }
}
