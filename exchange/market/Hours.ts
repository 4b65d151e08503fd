import type { Product } from './products'

const day = 86_400_000
/** The servers' clock is UTC+8. */
const serverOffset = 8 * 3_600_000
/** 1970 began on a Thursday. */
const firstSaturday = 2 * day
const weekendZones = ['deriv', 'forex']

/** When the markets are closed. */
export class Hours {
  /** The codes of the products that have a holiday. The app learns of it when it starts. */
  readonly holidays = new Set<string>()
  private readonly started = Date.now()

  /** With `hasWeekends`, futures and currencies rest on Saturday and Sunday, as the app expects. */
  constructor(private readonly hasWeekends = false) {}

  isClosed(product: Product, time = Date.now()) {
    return this.closedSince(product, time) !== undefined
  }

  /** When the product's market closed; undefined while it is open. */
  closedSince({ code, zone }: Product, time = Date.now()) {
    if (this.hasWeekends && weekendZones.includes(zone)) {
      const sinceSaturday = (time + serverOffset - firstSaturday) % (7 * day)
      if (sinceSaturday < 2 * day) return time - sinceSaturday
    }
    return time >= this.started && this.holidays.has(code) ? this.started : undefined
  }
}
