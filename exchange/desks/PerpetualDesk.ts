/*
 * Takes orders for perpetual contracts, fills them at once or keeps them as tickets, and follows
 * the resulting positions. `open` and `close` fill directly when the best price allows it;
 * otherwise `match` fills the ticket on a later tick. Each tick publishes mark prices, then for
 * each account collects funding when due, matches tickets and watches positions for triggers and
 * liquidation. After a change `tell` sends the events together with the account's new state, so it
 * must come last.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { productsOf } from '../market/products'
import type { User } from '../Users'
import { Account } from './perpetual/Account'
import { Clearing } from './perpetual/Clearing'
import { Contract, LONG, type Side } from './perpetual/Contract'
import { CROSS, type Holding, ISOLATED, type MarginType, type Plan } from './perpetual/Holding'
import { checkPrice, checkVolume, maxContracts, priceBand } from './perpetual/limits'
import {
  type Attached,
  LIMIT,
  LIMIT_CLOSE,
  LIQUIDATION,
  MARKET,
  MARKET_CLOSE,
  Ticket,
} from './perpetual/Ticket'

type OpenRequest = { side: Side; volume: BigNumber; price?: BigNumber; attached: Attached[] }

/**
 * Eight hours in milliseconds.
 */
const fundingPeriod = 8 * 3600 * 1000

/** Perpetual futures in USDT: positions by contract and side, and the events sent to their owners. */
export class PerpetualDesk extends Clearing {
  /**
   * Rounded up to a whole multiple of eight hours since the epoch, so funding falls at 00:00,
   * 08:00 and 16:00 UTC.
   */
  nextFundTime = Math.ceil(Date.now() / fundingPeriod) * fundingPeriod
  private readonly accounts = new Map<User, Account>()
  /**
   * The mark price last sent for each contract, as text.
   */
  private readonly toldMarks = new Map<Contract, string>()
  private made?: Map<string, Contract>

  constructor(readonly exchange: Exchange) {
    super()
  }

  /** The market is made after the desks. */
  get contracts() {
    // Built at the first read and kept, so that the same `Contract` objects serve as keys and are
    // compared by identity everywhere.
    this.made ??= new Map(
      productsOf('perpetual').map(({ code }) => [code, new Contract(this.exchange.market.instrument(code)!)]),
    )
    return this.made
  }

  /** Called at every move of the market, after the prices. */
  tick(now: number) {
    for (const contract of this.contracts.values()) this.publishMark(contract)
    // Decided once before the loop, so that all accounts are charged in the same tick even though
    // `nextFundTime` has already moved on.
    const isFunding = now >= this.nextFundTime
    if (isFunding) this.nextFundTime += fundingPeriod
    for (const account of this.accounts.values()) {
      if (isFunding) this.collectFunding(account)
      // Both loops run over copies, because matching and closing change the lists. The holdings
      // are copied after the tickets are matched, so a position opened in this tick is watched in
      // it too.
      for (const ticket of [...account.tickets]) this.match(account, ticket, now)
      for (const holding of [...account.holdings]) this.watch(account, holding, now)
      // Open positions change in value with the price, so their owners get new figures even when
      // nothing was filled.
      if (account.holdings.length) this.tellAssets(account)
    }
  }

  contract(code: string) {
    // Codes are accepted in any case.
    const found = this.contracts.get(code.toUpperCase())
    if (!found) throw new Refusal('Unknown contract')
    return found
  }

  account(user: User) {
    const account = this.accounts.get(user) ?? new Account(user)
    this.accounts.set(user, account)
    return account
  }

  markPrice(contract: Contract) {
    return {
      symbol: contract.code,
      currentPrice: contract.mark.toFixed(contract.digits),
      ...contract.prices(),
    }
  }

  /** The limits on an order's price, size and leverage. */
  limits(user: User, code: string, side: Side, price?: BigNumber) {
    const contract = this.contract(code)
    const account = this.account(user)
    // The highest leverage depends on the size of the position the user already has in this
    // contract.
    return {
      price: priceBand(contract, side, contract.mark),
      contracts: maxContracts(account, contract, { side, price }),
      leverage: contract.highestLeverage(account.notionalOf(contract).position),
    }
  }

  open(
    account: Account,
    contract: Contract,
    { side, volume, price, attached }: OpenRequest,
    now = Date.now(),
  ) {
    // All refusals come before an id is drawn or anything is changed.
    if (!account.isAccepted) throw new Refusal('Please accept the futures agreement')
    if (price) checkPrice(contract, side, price, contract.mark)
    checkVolume(contract, volume)
    if (volume.gt(maxContracts(account, contract, { side, price }))) throw new Refusal('Insufficient margin')
    const { leverage } = account.setting(contract)
    const orderId = this.nextId()
    const best = contract.bestFor(side)
    // A limit order that the market already meets is filled at the better market price: a purchase
    // with a limit of 100 and a best price of 99 pays 99. It counts as a taker and pays that fee.
    const isNow = !price || (side === LONG ? best.lte(price) : best.gte(price))
    if (isNow) {
      const fill = { volume, price: best, type: price ? LIMIT : MARKET, feeRate: contract.takerFee, orderId }
      this.fillOpen(account, contract, side, fill, attached, now)
    } else {
      // The ticket keeps the leverage of this moment. No position is passed, which is how `match`
      // knows that the ticket opens one.
      const ticket = new Ticket(orderId, contract, side, price, volume, leverage, attached, undefined, now)
      account.tickets.push(ticket)
      account.hold()
    }
    // An order filled at once reports both steps, a waiting one only that it was accepted.
    this.tell(account, { type: 'ADD_BOOK' }, ...(isNow ? [{ type: 'MATCHED' }] : []))
    return orderId
  }

  close(account: Account, holding: Holding, volume: BigNumber, price?: BigNumber, now = Date.now()) {
    const { contract } = holding
    // The two sides add up to 3, so this gives the opposite one: closing a long position is a
    // sale.
    const side = (3 - holding.side) as Side
    checkVolume(contract, volume)
    // `closing` is the volume already promised to waiting close orders. With a size of 10 and 4
    // promised, at most 6 can be closed here.
    if (volume.gt(holding.size.minus(holding.closing))) throw new Refusal('More than the position has')
    if (price) checkPrice(contract, side, price, contract.last)
    const orderId = this.nextId()
    const best = contract.bestFor(side)
    // The market is still worse than the asked price, so the order waits. Its volume is reserved
    // in `closing`, and the ticket carries the position's own side, which `match` turns round
    // again.
    if (price && (side === LONG ? best.gt(price) : best.lt(price))) {
      holding.closing = holding.closing.plus(volume)
      const { side: own, leverage } = holding
      account.tickets.push(new Ticket(orderId, contract, own, price, volume, leverage, [], holding, now))
      this.tell(account, { type: 'ADD_BOOK' })
      return
    }
    const type = price ? LIMIT_CLOSE : MARKET_CLOSE
    this.fillClose(account, holding, { volume, price: best, type, feeRate: contract.takerFee, orderId }, now)
    this.tell(account, { type: 'CLOSED' })
  }

  closeAll(account: Account) {
    // Copied first, since closing a position can change the account's list during the loop.
    const all = [...account.holdings]
    for (const holding of all) this.closeNow(account, holding, MARKET_CLOSE, Date.now())
    this.tell(account, { type: 'CLOSED_ALL', s: all.length, f: 0 })
  }

  cancel(account: Account, orderId: string) {
    const ticket = account.tickets.find(({ id }) => id === orderId)
    // Tickets and plans draw their ids from the same counter, so one id can be looked up in both
    // places.
    const planned = account.holdings.find(({ plans }) => plans.some(({ id }) => id === orderId))
    if (!ticket && !planned) throw new Refusal('The order does not exist')
    if (ticket) this.drop(account, ticket)
    if (planned) planned.plans = planned.plans.filter(({ id }) => id !== orderId)
    this.tell(account, { type: 'CANCELLED' })
  }

  cancelAll(account: Account) {
    for (const ticket of [...account.tickets]) this.drop(account, ticket)
    // Cancelling everything also removes take-profits and stop-losses, while the positions
    // themselves stay open.
    for (const holding of account.holdings) holding.plans = []
    this.tell(account, { type: 'CANCEL_ALL' })
  }

  /** Sets a position's take-profit or stop-loss. A position has at most one of each. */
  plan(account: Account, holding: Holding, request: Attached, now = Date.now()): Plan {
    const price = new BigNumber(request.triggerPrice)
    // Type 1 is the take-profit. For a long position it lies above the price and the stop-loss
    // below; for a short one it is the other way round.
    const isAbove = (holding.side === LONG) === (request.strategyType === 1)
    const watched = request.priceType === 2 ? holding.contract.mark : holding.contract.last
    // A trigger equal to the price is refused too, because `watch` would set it off on the next
    // tick.
    if (isAbove ? price.lte(watched) : price.gte(watched)) throw new Refusal('The trigger price is passed')
    const plan = { ...request, id: this.nextId(), ctime: now }
    // A new plan replaces the one of the same type and leaves the other type alone.
    holding.plans = [
      ...holding.plans.filter(({ strategyType }) => strategyType !== request.strategyType),
      plan,
    ]
    this.tell(account, { type: 'ADD_BOOK' })
    return plan
  }

  setLeverage(account: Account, contract: Contract, leverage: number) {
    const highest = contract.highestLeverage(account.notionalOf(contract).position)
    // The upper end shrinks or grows with the position, so a value that was allowed earlier can be
    // refused now.
    if (!Number.isInteger(leverage) || leverage < 1 || leverage > highest) {
      throw new Refusal(`The leverage must be from 1 to ${highest}`)
    }
    const { marginType, leverage: before } = account.setting(contract)
    const own = account.holdings.filter((holding) => holding.contract === contract)
    // Cross positions may go either way, and so may a contract in which the user has no position.
    if (own.length && marginType === ISOLATED && leverage < before) {
      throw new Refusal('The leverage of an isolated position can only go up')
    }
    // Stored for later orders first; the open positions in this contract then follow one by one.
    account.set(contract, { marginType, leverage })
    for (const holding of own) this.withMargin(account, holding, () => (holding.leverage = leverage))
    this.tell(account, { type: 'LEVERAGE_AND_MARGIN' })
  }

  setMarginType(account: Account, contract: Contract, marginType: MarginType) {
    // Positions and waiting tickets both block the change, so those in one contract never mix
    // margin types.
    const isUsed = [...account.holdings, ...account.tickets].some((item) => item.contract === contract)
    if (isUsed) throw new Refusal('Close your positions and orders in this contract first')
    account.set(contract, { ...account.setting(contract), marginType })
  }

  /** Adds margin to an isolated position, or takes some out. */
  changeMargin(account: Account, holding: Holding, change: BigNumber) {
    // Adding is limited by the free money. Taking out is limited by the extra margin less any open
    // loss: with 50 extra and a loss of 20, 30 can be taken, while an open profit does not raise
    // the limit above 50.
    const most = change.gt(0) ? account.free : holding.extra.plus(BigNumber.min(0, holding.profit))
    if (holding.marginType === CROSS || change.abs().gt(most)) {
      // The failure is sent as an event as well, before the refusal ends the call.
      this.tell(account, { type: 'LEVERAGE_AND_MARGIN_FAIL' })
      throw new Refusal('Margin adjustment failed')
    }
    this.withMargin(account, holding, () => (holding.extra = holding.extra.plus(change)))
    this.tell(account, { type: 'LEVERAGE_AND_MARGIN' })
  }

  /** Events are sent with the account's state after them. */
  tell(account: Account, ...events: Record<string, unknown>[]) {
    // The event is spread last, so a code of its own would replace the '200'.
    const types = events.map((event) => ({ code: '200', ...event }))
    this.exchange.messages.tell(account.user, 'position', { types })
    this.tellAssets(account)
  }

  private tellAssets(account: Account) {
    this.exchange.messages.tell(account.user, 'userAsset', { types: account.record() })
  }

  private publishMark(contract: Contract) {
    const record = this.markPrice(contract)
    // The comparison uses the rounded text, so a move too small to show in the contract's digits
    // sends no message.
    if (this.toldMarks.get(contract) === record.currentPrice) return
    this.toldMarks.set(contract, record.currentPrice)
    this.exchange.messages.tellMarkPrice(contract.code, record)
  }

  private collectFunding(account: Account) {
    for (const holding of account.holdings) {
      const { mark, fundRate, symbol } = holding.contract
      // The sign of the position decides the direction. An amount of 2 at a mark of 100 with a
      // rate of 0.0001 gives -0.02 for a sign of 1 and 0.02 for a sign of -1.
      const funding = holding.amount.times(mark).times(-fundRate * holding.sign)
      account.pay(funding)
      account.noteCash('collectFundRate', funding, symbol)
    }
    if (account.holdings.length) this.tell(account, { type: 'COLLECT_FUND_RATE' })
  }

  /** A waiting order gets its own price, and pays the lower fee. */
  private match(account: Account, ticket: Ticket, now: number) {
    const { contract, closes, price, volume, id: orderId } = ticket
    // A closing ticket carries the side of its position, so the trade itself is on the opposite
    // side.
    const tradeSide = closes ? ((3 - ticket.side) as Side) : ticket.side
    const best = contract.bestFor(tradeSide)
    // The best price is still worse than the limit, so the ticket goes on waiting.
    if (tradeSide === LONG ? best.gt(price) : best.lt(price)) return
    // The ticket leaves the account before the fill, so it no longer waits while the position
    // changes.
    this.drop(account, ticket)
    // A purchase waiting at 100 is filled at 100 even if the best price has dropped to 98. This
    // differs from `open`, which uses the best price and the taker fee.
    const fill = { volume, price, type: closes ? LIMIT_CLOSE : LIMIT, feeRate: contract.makerFee, orderId }
    if (closes) this.fillClose(account, closes, fill, now)
    else this.fillOpen(account, contract, ticket.side, fill, ticket.attached, now)
    this.tell(account, { type: 'MATCHED' })
  }

  /** Closes a position whose trigger was reached or whose money is gone. */
  private watch(account: Account, holding: Holding, now: number) {
    // Liquidation is tested before the plans, so a lost position ends as a liquidation even if a
    // stop is reached in the same tick.
    if (account.isLost(holding)) {
      this.closeNow(account, holding, LIQUIDATION, now)
      this.tell(account, { type: 'MATCHED' })
      return
    }
    const { last, mark } = holding.contract
    // The direction is worked out as in `plan`, but here a price equal to the trigger counts as
    // reached.
    const isReached = ({ strategyType, priceType, triggerPrice }: Plan) => {
      const isAbove = (holding.side === LONG) === (strategyType === 1)
      const watched = priceType === 2 ? mark : last
      return isAbove ? watched.gte(triggerPrice) : watched.lte(triggerPrice)
    }
    // One reached plan is enough, and it closes the position at the market price.
    if (!holding.plans.some(isReached)) return
    this.closeNow(account, holding, MARKET_CLOSE, now)
    this.tell(account, { type: 'CLOSED' })
  }
}
