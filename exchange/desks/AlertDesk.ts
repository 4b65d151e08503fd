/*
 * Keeps a list of alerts per user and compares them with market prices whenever `tick` is called.
 * An alert that fires is recorded in `fired` and announced through the exchange; it then closes or
 * rests, depending on its rate. `add` checks a request before storing it, and `check` relies on
 * that.
 */
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import type { User } from '../Users'

export type AlertRequest = {
  isOpen: boolean
  /** 1: the price rises to the level; 2: it drops to it. */
  model: number
  type: string
  rate: string
  price: number
  symbol: string
}
export type Alert = AlertRequest & { id: number; createTime: number }

const limit = 20
const hour = 3_600_000
/**
 * From a request's type to the product kind; a type not listed here ends in "Unknown product".
 */
const kinds: Record<string, string> = { FUTURE: 'margin', SPOT: 'spot', PERPETUAL: 'perpetual' }
const pauses: Record<string, number> = { once: 0, '24hr': 24 * hour, '12hr': 12 * hour }

/** The users' price alerts. One fires when the price is at its level or beyond. */
export class AlertDesk {
  /** The notifications that would have gone to the users' phones. */
  readonly fired: { user: User; alert: Alert; price: string }[] = []
  private readonly lists = new Map<User, Alert[]>()
  private readonly quietUntil = new WeakMap<Alert, number>()
  /**
   * Shared by all users and never lowered, so the id of a removed alert is not used again.
   */
  private lastId = 0

  constructor(private readonly exchange: Exchange) {}

  list(user: User) {
    return this.lists.get(user) ?? []
  }

  add(user: User, request: AlertRequest, now = Date.now()) {
    // Written as a negation so that NaN is refused too.
    if (!(request.price > 0)) throw new Refusal('Invalid price')
    if (![1, 2].includes(request.model) || !(request.rate in pauses)) throw new Refusal('Invalid alert')
    if (!this.instrumentOf(request)) throw new Refusal('Unknown product')
    if (this.list(user).length >= limit) throw new Refusal('Too many alerts')
    this.lastId += 1
    const alert = { ...request, id: this.lastId, createTime: now }
    this.lists.set(user, [...this.list(user), alert])
    return alert
  }

  remove(user: User, isMeant: (alert: Alert) => boolean) {
    this.lists.set(
      user,
      this.list(user).filter((alert) => !isMeant(alert)),
    )
  }

  tick(now: number) {
    for (const [user, alerts] of this.lists) {
      for (const alert of alerts) this.check(user, alert, now)
    }
  }

  private check(user: User, alert: Alert, now: number) {
    // The pause ends exactly at its time: a "12hr" alert that fired at 0 can fire again at
    // 43,200,000 ms, if the price is still at or beyond the level.
    if (!alert.isOpen || now < (this.quietUntil.get(alert) ?? 0)) return
    const price = this.instrumentOf(alert)?.price
    // With a level of 100, model 1 fires at 100 or 101 and model 2 at 100 or 99. A missing
    // instrument gives NaN, which reaches no level.
    const isReached = alert.model === 1 ? Number(price) >= alert.price : Number(price) <= alert.price
    if (!price || !isReached) return
    if (alert.rate === 'once') alert.isOpen = false
    this.quietUntil.set(alert, now + (pauses[alert.rate] ?? 0))
    this.fired.push({ user, alert, price })
    this.exchange.say(`Price alert for user ${user.id}: ${alert.symbol} is at ${price}`)
  }

  /** Spot pairs are identified by product code here, all others by their channel code. */
  private instrumentOf({ type, symbol }: AlertRequest) {
    return [...this.exchange.market.instruments.values()].find(
      ({ product: { kind, code, contractCode } }) =>
        kind === kinds[type] && symbol === (kind === 'spot' ? code : contractCode),
    )
  }
}
