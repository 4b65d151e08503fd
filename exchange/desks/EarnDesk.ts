/*
 * Lets users move coins from their spot balances into a separate earn account, lock them in
 * savings orders and take them back with interest. `transfer` must bring the money in before
 * `purchase` can freeze it; `redeem` later releases it and adds the interest. Accounts and order
 * lists are made at first use. Interest is worked out from the order when it is needed, so `tick`
 * has nothing to do.
 */
import BigNumber from 'bignumber.js'
import { Balances } from '../Balances'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import { day } from '../serverTime'
import type { User } from '../Users'
import { type EarnOrder, interestOf } from './earn/interest'
import { pastSavings } from './earn/pastSavings'
import { earnProducts } from './earn/products'

const [subscribed, redeemed] = [1, 3]
const frozenAsset = 5

/** Savings: coins earn interest in flexible products or for a fixed number of days. */
export class EarnDesk {
  readonly products = earnProducts()
  /**
   * Keyed by the user object itself, so an entry does not keep its user in memory.
   */
  private readonly accounts = new WeakMap<User, Balances>()
  private readonly orders = new WeakMap<User, EarnOrder[]>()
  private lastId = 500000

  constructor(readonly exchange: Exchange) {
    // The products, maps and id counter are set up by now, so they can be used here. The exchange
    // must already have its users, with at least one in the list.
    pastSavings(this, exchange.users.all[0]!)
  }

  /** Called at every move of the market, after the prices. */
  tick(_now: number) {}

  product(productId: string) {
    // Requests carry the id as text, so the product's id is turned into text for the comparison.
    const found = this.products.find(({ id }) => String(id) === productId)
    if (!found) throw new Refusal('Unknown product')
    return found
  }

  accountOf(user: User) {
    const account = this.accounts.get(user) ?? new Balances()
    this.accounts.set(user, account)
    return account
  }

  /** The newest first. */
  ordersOf(user: User) {
    // This is the stored list, not a copy: `purchase` adds to it in place, and a caller that
    // changes it changes the user's orders.
    const orders = this.orders.get(user) ?? []
    this.orders.set(user, orders)
    return orders
  }

  running(user: User) {
    return this.ordersOf(user).filter(({ status }) => status === subscribed)
  }

  /** How much a user has in a product. */
  held(user: User, id: number) {
    const own = this.running(user).filter(({ productId }) => productId === id)
    // The leading 0 gives a sum of 0 for a user without orders in the product.
    return BigNumber.sum(0, ...own.map(({ purchasedAmount }) => purchasedAmount)).toNumber()
  }

  /** What a user's orders have earned in the last `days` days, in dollars. */
  interest(user: User, days: number) {
    const since = Date.now() - days * day
    // Each order counts with its interest up to now minus its interest up to the start of the
    // window, at today's dollar price. Redeemed orders are in the list too.
    const earned = this.ordersOf(user).map(
      (order) =>
        (interestOf(order) - interestOf(order, since)) * this.exchange.content.dollars(order.currency),
    )
    return BigNumber.sum(0, ...earned)
      .dp(4)
      .toNumber()
  }

  transfer(user: User, currency: string, money: string, isIn: boolean) {
    // Written as a negation so that text that is not a number is refused along with zero and
    // negative amounts.
    if (!(Number(money) > 0)) throw new Refusal('Invalid amount')
    const [from, to] = isIn ? [user.spot, this.accountOf(user)] : [this.accountOf(user), user.spot]
    // Taking comes first: if it throws, nothing has been added on the other side.
    from.take(currency, money)
    to.add(currency, money)
    const movement = { currency, money: Number(money), explain: 'Account Transfer' }
    // One transfer makes two ledger lines with opposite directions, one for each account.
    note(user, ['ownSpot'], { ...movement, explain: 'Earn Account', type: isIn ? MONEY_OUT : MONEY_IN })
    note(user, ['ownEarn'], { ...movement, type: isIn ? MONEY_IN : MONEY_OUT })
  }

  purchase(user: User, productId: string, amount: string, now = Date.now()) {
    const product = this.product(productId)
    const { currency, type, apr, period, orderMinEarnAmount: least, orderMaxEarnAmount: most } = product
    const money = Number(amount)
    // Only plain decimals with up to eight places pass, so "1e3", "-5" and an empty text are
    // refused before any money moves.
    if (!/^\d+(\.\d{1,8})?$/.test(amount)) throw new Refusal('Invalid amount')
    if (money < least) throw new Refusal(`The minimum amount is ${least} ${currency}`)
    if (money > most) throw new Refusal(`The maximum amount is ${most} ${currency}`)
    // Freezing comes before the order is made, so a failure here leaves no order behind.
    this.accountOf(user).freeze(currency, amount)
    // Read before the new order joins the list, so it does not count against itself. With a bonus
    // limit of 500 and 300 already held, a purchase of 400 gets the bonus on 200.
    const bonusLeft = Math.max(0, product.bonusMaxPositionAmount - this.held(user, product.id))
    this.lastId += 1
    // A product with a period of 0 gets an `endTime` of 0, so `redeem` never finds it locked. The
    // bonus rate is only the part above the normal one: an `apr` of 0.02 with a multiple of 3 adds
    // 0.04.
    const order: EarnOrder = {
      id: this.lastId,
      productId: product.id,
      ...{ currency, type, apr, period },
      status: subscribed,
      purchasedAmount: money,
      purchasedTime: now,
      startTime: now,
      endTime: period && now + period * day,
      bonus: {
        amount: Math.min(money, bonusLeft),
        apr: apr * (product.bonusMultiple - 1),
        days: product.bonusPeriod,
      },
    }
    this.ordersOf(user).unshift(order)
    // Both lines carry the order's id: the money leaves the available asset and enters the frozen
    // one.
    const movement = { currency, money, explain: 'Subscription', bizId: order.id, createTime: now }
    note(user, ['earn'], { ...movement, type: MONEY_OUT })
    note(user, ['earn'], { ...movement, type: MONEY_IN, assetType: frozenAsset })
    return order
  }

  redeem(user: User, orderId: string, now = Date.now()) {
    // Only running orders are searched, so a second redemption of the same order is refused.
    const order = this.running(user).find(({ id }) => String(id) === orderId)
    if (!order) throw new Refusal('Unknown order')
    if (now < order.endTime) throw new Refusal('Fixed savings are locked until their end')
    const { currency, purchasedAmount } = order
    order.redeemedTime = now
    order.status = redeemed
    const interest = interestOf(order, now)
    // The principal was frozen and is released; the interest is new money and is added on top.
    this.accountOf(user).release(currency, purchasedAmount)
    this.accountOf(user).add(currency, interest)
    const movement = {
      currency,
      money: purchasedAmount,
      explain: 'Redemption',
      bizId: order.id,
      createTime: now,
    }
    note(user, ['earn'], { ...movement, type: MONEY_OUT, assetType: frozenAsset })
    note(user, ['earn'], { ...movement, type: MONEY_IN })
    // An order that earned nothing gets no interest line.
    if (interest) note(user, ['earn'], { ...movement, type: MONEY_IN, money: interest, explain: 'Interest' })
  }
}
