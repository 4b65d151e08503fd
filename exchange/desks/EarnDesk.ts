import { Balances } from '../Balances'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import type { User } from '../Users'

const day = 86400000
const year = 365 * day
const [flexible, fixed] = [0, 1]
const [subscribed, redeemed] = [1, 3]

const product = (id: number, currency: string, apr: number, period = 0) => ({
  id,
  currency,
  type: period ? fixed : flexible,
  apr,
  period,
  bonusSwitch: id === 1,
  bonusMultiple: 2,
  bonusMaxPositionAmount: 500,
  bonusPeriod: 7,
  orderMinEarnAmount: 0.001,
  orderMaxEarnAmount: 0,
})

export type EarnOrder = {
  id: number
  productId: number
  currency: string
  type: number
  apr: number
  period: number
  status: number
  purchasedAmount: number
  purchasedTime: number
  startTime: number
  endTime: number
  redeemedTime?: number
}

/** Savings: coins earn interest in flexible products or for a fixed number of days. */
export class EarnDesk {
  readonly products = [
    product(1, 'USDT', 0.05),
    product(2, 'BTC', 0.012),
    product(3, 'ETH', 0.02),
    product(4, 'USDT', 0.08, 30),
    product(5, 'ETH', 0.035, 60),
  ]
  private readonly accounts = new WeakMap<User, Balances>()
  private readonly orders = new WeakMap<User, EarnOrder[]>()
  private lastId = 500000

  constructor(readonly exchange: Exchange) {}

  /** Called at every move of the market, after the prices. */
  tick(_now: number) {}

  accountOf(user: User) {
    const account = this.accounts.get(user) ?? new Balances()
    this.accounts.set(user, account)
    return account
  }

  ordersOf(user: User) {
    const orders = this.orders.get(user) ?? []
    this.orders.set(user, orders)
    return orders
  }

  running(user: User) {
    return this.ordersOf(user).filter(({ status }) => status === subscribed)
  }

  interestOf({ purchasedAmount, apr, purchasedTime, redeemedTime = Date.now() }: EarnOrder) {
    return Number(((purchasedAmount * apr * (redeemedTime - purchasedTime)) / year).toFixed(8))
  }

  /** What a user's running orders bring in so many days, in dollars. */
  interest(user: User, days: number) {
    const { content } = this.exchange
    return this.running(user).reduce((sum, { purchasedAmount, apr, currency, purchasedTime }) => {
      const time = Math.min(days * day, Date.now() - purchasedTime)
      return sum + (purchasedAmount * apr * time * content.dollars(currency)) / year
    }, 0)
  }

  transfer(user: User, currency: string, money: string, isIn: boolean) {
    if (!(Number(money) > 0)) throw new Refusal('Invalid amount')
    const [from, to] = isIn ? [user.spot, this.accountOf(user)] : [this.accountOf(user), user.spot]
    from.take(currency, money)
    to.add(currency, money)
    const movement = { currency, money: Number(money), explain: 'Account Transfer' }
    note(user, ['ownSpot'], { ...movement, type: isIn ? MONEY_OUT : MONEY_IN })
    note(user, ['ownEarn'], { ...movement, type: isIn ? MONEY_IN : MONEY_OUT })
  }

  purchase(user: User, productId: string, amount: string) {
    const found = this.products.find(({ id }) => String(id) === productId)
    if (!found) throw new Refusal('Unknown product')
    if (!(Number(amount) >= found.orderMinEarnAmount)) throw new Refusal('Invalid amount')
    const { currency, type, apr, period } = found
    this.accountOf(user).freeze(currency, amount)
    const now = Date.now()
    this.lastId += 1
    this.ordersOf(user).unshift({
      id: this.lastId,
      productId: found.id,
      ...{ currency, type, apr, period },
      status: subscribed,
      purchasedAmount: Number(amount),
      purchasedTime: now,
      startTime: now,
      endTime: now + period * day,
    })
    this.note(user, MONEY_OUT, currency, Number(amount), 'Subscription')
  }

  redeem(user: User, orderId: string) {
    const order = this.running(user).find(({ id }) => String(id) === orderId)
    if (!order) throw new Refusal('Unknown order')
    const { currency, purchasedAmount } = order
    // Whoever leaves a fixed term early gets no interest.
    if (order.endTime > Date.now()) order.apr = 0
    order.redeemedTime = Date.now()
    order.status = redeemed
    const interest = this.interestOf(order)
    this.accountOf(user).release(currency, purchasedAmount)
    this.accountOf(user).add(currency, interest)
    this.note(user, MONEY_IN, currency, purchasedAmount + interest, 'Redemption')
  }

  private note(
    user: User,
    type: typeof MONEY_IN | typeof MONEY_OUT,
    currency: string,
    money: number,
    explain: string,
  ) {
    note(user, ['earn'], { type, currency, money, explain, bizId: this.lastId })
  }
}
