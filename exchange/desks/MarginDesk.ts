/*
 * Runs leveraged positions from order to end. `place` checks a ticket and freezes its cost, `open`
 * spends that cost at the current price, and `end` pays back what is left. `tick` must run after
 * prices move: it opens reached limit orders, ends trades that hit a trigger, then tests the cross
 * positions, which share the whole account as cover. Real and simulated trades sit in one list and
 * differ by `isDemo`, which also selects the balances.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import { marginConfig } from '../market/configs'
import type { Product } from '../market/products'
import type { User } from '../Users'
import { cents, type Ending, type MarginTicket, MarginTrade } from './MarginTrade'

const zero = new BigNumber(0)
/**
 * BigNumbers are immutable, so all sums can start from the same zero.
 */
const total = (trades: MarginTrade[], figureOf: (trade: MarginTrade) => BigNumber) =>
  trades.reduce((sum, trade) => sum.plus(figureOf(trade)), zero)

/**
 * Both lists are read as lowest and highest value, and both ends are allowed.
 */
function checkRanges(product: Product, margin: BigNumber, lever: BigNumber) {
  const { depositList, leverList } = marginConfig(product)
  const isWithin = (value: BigNumber, [least, most]: number[]) => value.gte(least!) && value.lte(most!)
  if (!isWithin(margin, depositList))
    throw new Refusal(`The margin must lie between ${depositList.join(' and ')}`)
  if (!isWithin(lever, leverList))
    throw new Refusal(`The leverage must lie between ${leverList.join(' and ')}`)
}

/** Only a cross position can lose more than its margin. */
function checkStops({ isCross, stopLoss }: MarginTicket) {
  // `stopLoss` is a ratio of the margin: 1 is the whole margin, so 1.5 is accepted for a cross
  // position only.
  if (!isCross && stopLoss.gt(1)) throw new Refusal('Wrong stop-loss or take-profit')
}

/** Margin positions with real and simulated money: opens them, checks them on every tick and closes them. */
export class MarginDesk {
  /**
   * Trades are not removed after they end. The closed list is read from here, and new ids come
   * from the length, so removing one could give an id twice.
   */
  private readonly trades: MarginTrade[] = []

  constructor(readonly exchange: Exchange) {}

  tick(now: number) {
    // `isOpen` is read after a possible opening, so an order opened in this tick is also checked
    // against its stops in it.
    for (const trade of this.trades) {
      const price = this.priceOf(trade)
      if (trade.isPending && this.isReached(trade, price)) this.open(trade, now)
      const ending = trade.isOpen && trade.endingAt(price)
      if (ending) this.end(trade, ending, now)
    }
    // A second pass, so that the cover already includes the results of trades ended above. After a
    // liquidation the account's other cross trades are no longer open and are passed over.
    for (const trade of this.trades) {
      if (trade.isCrossOpen && this.cover(trade.user, trade.ticket.isDemo).lte(0)) this.liquidate(trade, now)
    }
  }

  place(user: User, ticket: MarginTicket, now = Date.now()) {
    // All checks come before the trade is made, so a refused ticket leaves no trace.
    checkRanges(ticket.product, ticket.margin, ticket.lever)
    checkStops(ticket)
    this.checkOpen(ticket)
    const trade = new MarginTrade(String(700001 + this.trades.length), user, ticket, now)
    // The trade is made before the freeze because its fee depends on what is still free. Margin
    // and fee are frozen together, and `revoke` or `open` later uses the same sum.
    trade.balances.freeze('USDT', ticket.margin.plus(trade.fee))
    this.trades.push(trade)
    // Without a limit the trade opens at once. With one it opens now only if the price already
    // meets it, and otherwise waits for `tick`.
    if (!ticket.limit || this.isReached(trade, this.priceOf(trade))) this.open(trade, now)
    return trade
  }

  revoke(user: User, id: string) {
    const trade = this.find(user, id)
    if (!trade.isPending) throw new Refusal('The order is not pending any more')
    // From here on `isPending` is false, so the frozen sum cannot be released twice.
    trade.isRevoked = true
    trade.balances.release('USDT', trade.ticket.margin.plus(trade.fee))
  }

  close(user: User, id: string, isDemo: boolean) {
    const trade = this.findOpen(user, id, isDemo)
    this.checkOpen(trade.ticket)
    this.end(trade, 'user', Date.now())
  }

  /** Closes the listed positions that can be closed, and counts successes and failures. */
  closeMany(user: User, ids: string[], isDemo: boolean) {
    // Ids that are unknown, belong to the other account or have a closed market are left out and
    // count as failures. Three ids with one closed market give 2 successes and 1 failure.
    const open = this.positions(user, isDemo).filter(
      ({ id, ticket }) => ids.includes(id) && !this.exchange.market.hours.isClosed(ticket.product),
    )
    for (const trade of open) this.end(trade, 'user', Date.now())
    return { success: open.length, fail: ids.length - open.length }
  }

  addMargin(user: User, id: string, added: BigNumber) {
    const trade = this.findOpen(user, id)
    const { ticket, notional } = trade
    const margin = ticket.margin.plus(added)
    // More margin for the same position means less leverage: 100 at 10 times is 1000, and with 100
    // added it is 1000 / 200 = 5 times.
    const lever = notional.div(margin).dp(2, BigNumber.ROUND_DOWN)
    checkRanges(ticket.product, margin, lever)
    // The money is taken before the ticket changes, so if that throws, the position stays as it
    // was.
    trade.balances.take('USDT', added)
    Object.assign(ticket, { margin, lever })
  }

  /** The quantity stays; margin is taken or given back. */
  changeLever(user: User, id: string, lever: BigNumber) {
    const trade = this.findOpen(user, id)
    const { ticket, notional } = trade
    // Going from 10 to 20 times on a notional of 1000 lowers the margin from 100 to 50. The
    // difference is then -50, which is money given back.
    const margin = cents(notional.div(lever))
    checkRanges(ticket.product, margin, lever)
    trade.balances.take('USDT', margin.minus(ticket.margin))
    Object.assign(ticket, { margin, lever })
  }

  setStops(user: User, id: string, isDemo: boolean, stops: Pick<MarginTicket, 'stopLoss' | 'stopProfit'>) {
    const { ticket } = this.findOpen(user, id, isDemo)
    // The new stops are checked together with the ticket's own `isCross` before they are stored,
    // so refused stops change nothing.
    checkStops({ ...ticket, ...stops })
    Object.assign(ticket, stops)
  }

  positions(user: User, isDemo: boolean) {
    return this.of(user, isDemo).filter((trade) => trade.isOpen)
  }

  pending(user: User) {
    // Waiting orders are listed for real money only.
    return this.of(user, false).filter((trade) => trade.isPending)
  }

  closed(user: User, isDemo: boolean) {
    return this.of(user, isDemo).filter((trade) => trade.closing)
  }

  rows(trades: MarginTrade[], language: string) {
    return trades.map((trade) => trade.row(this.priceOf(trade), language))
  }

  gain(trade: MarginTrade) {
    return trade.gainAt(this.priceOf(trade))
  }

  /** The funds that back the cross positions. When they are gone, the positions are closed. */
  cover(user: User, isDemo: boolean) {
    // Counts 80 percent of the cross margin, the open gains and losses, and the account's balance.
    // With a margin of 100, a loss of 130 and a balance of 50 this is 80 - 130 + 50 = 0, and
    // `tick` liquidates.
    const cross = this.of(user, isDemo).filter((trade) => trade.isCrossOpen)
    return total(cross, (trade) => trade.ticket.margin)
      .times(0.8)
      .plus(total(cross, (trade) => this.gain(trade)))
      .plus(this.money(user, isDemo))
  }

  /** The cover in percent of the cross margin, with the whole margin in it. */
  marginRatio(user: User, isDemo: boolean) {
    const cross = this.of(user, isDemo).filter((trade) => trade.isCrossOpen)
    const margin = total(cross, (trade) => trade.ticket.margin)
    // Adds back the 20 percent that `cover` leaves out. A margin of 100 without gain and a balance
    // of 50 give (130 + 20) / 100, so 150 percent. Without cross positions the division by zero
    // gives Infinity or NaN, not an error.
    return this.cover(user, isDemo).plus(margin.times(0.2)).times(100).div(margin)
  }

  /** The price of one product that would use up the cover if all other prices stayed the same. */
  liquidationPrice(trade: MarginTrade) {
    // The quantity is negative for a sale, which puts the price on the right side. A cover of 200
    // and a quantity of 10 give a price 20 below the current one; a quantity of -10 gives 20
    // above.
    const left = this.cover(trade.user, trade.ticket.isDemo).div(trade.quantity)
    return new BigNumber(this.priceOf(trade)).minus(left)
  }

  private checkOpen({ product }: MarginTicket) {
    if (this.exchange.market.hours.isClosed(product)) throw new Refusal('The market is closed')
  }

  private money(user: User, isDemo: boolean) {
    const balances = isDemo ? user.demo : user.margin
    // Money frozen for waiting orders counts as cover too.
    return balances.free('USDT').plus(balances.frozen('USDT'))
  }

  private of(user: User, isDemo: boolean) {
    return this.trades.filter((trade) => trade.user === user && trade.ticket.isDemo === isDemo)
  }

  private find(user: User, id: string) {
    // Another user's position gives the same refusal as an id that does not exist.
    const trade = this.trades.find((candidate) => candidate.id === id && candidate.user === user)
    if (!trade) throw new Refusal('Unknown position')
    return trade
  }

  private findOpen(user: User, id: string, isDemo?: boolean) {
    const trade = this.find(user, id)
    if (!trade.isOpen) throw new Refusal('The position is not open')
    // Callers that leave out `isDemo` accept a position from either account.
    if (isDemo !== undefined && trade.ticket.isDemo !== isDemo) throw new Refusal('Wrong account')
    return trade
  }

  private priceOf({ ticket }: MarginTrade) {
    return this.exchange.market.instrument(ticket.product.contractCode)!.price
  }

  private isReached({ ticket: { limit, isBuy } }: MarginTrade, price: string) {
    // A purchase waits for the price to fall to its limit, a sale for it to rise to it. A trade
    // without a limit is never reached.
    return !!limit && (isBuy ? limit.gte(price) : limit.lte(price))
  }

  private open(trade: MarginTrade, time: number) {
    const cost = trade.ticket.margin.plus(trade.fee)
    trade.balances.spend('USDT', cost)
    // The position opens at the current price, not at the limit: a purchase with a limit of 100
    // opens at 99 if that is the price now.
    trade.opening = { price: new BigNumber(this.priceOf(trade)), time }
    this.note(trade, MONEY_OUT, cost, 'Position Opened')
  }

  /** A loss beyond the margin is taken from the free balance, down to zero at most. */
  private end(trade: MarginTrade, ending: Ending, time: number) {
    const price = new BigNumber(this.priceOf(trade))
    const income = cents(trade.gainAt(price))
    // With a margin of 100, an income of -150 and 30 free, -50 is raised to -30, which empties the
    // free balance and no more.
    const returned = BigNumber.max(trade.ticket.margin.plus(income), trade.balances.free('USDT').negated())
    trade.balances.add('USDT', trade.ticket.isCross ? returned : BigNumber.max(returned, 0))
    // Setting `closing` makes `isOpen` false, so later ticks pass this trade over.
    trade.closing = { price, time, income, ending }
    this.note(trade, MONEY_IN, returned, 'Position Closed')
  }

  private liquidate(trade: MarginTrade, now: number) {
    // The cover is shared, so all open cross positions of this account end together; isolated ones
    // stay. `positions` returns a new list, so ending trades does not disturb the loop.
    for (const other of this.positions(trade.user, trade.ticket.isDemo)) {
      if (other.ticket.isCross) this.end(other, 'liquidation', now)
    }
  }

  private note(
    { user, ticket }: MarginTrade,
    type: typeof MONEY_IN | typeof MONEY_OUT,
    money: BigNumber,
    explain: string,
  ) {
    // Simulated trades leave no line in the ledger.
    if (!ticket.isDemo) note(user, ['margin'], { type, currency: 'USDT', money: money.toNumber(), explain })
  }
}
