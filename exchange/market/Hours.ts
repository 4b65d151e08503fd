import { day, timeOfDay, weekday } from '../serverTime'
import type { Product } from './products'

const [sunday, saturday] = [0, 6]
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
      const midnight = time - timeOfDay(time)
      if (weekday(time) === saturday) return midnight
      if (weekday(time) === sunday) return midnight - day
    }
    return time >= this.started && this.holidays.has(code) ? this.started : undefined
  }
}
