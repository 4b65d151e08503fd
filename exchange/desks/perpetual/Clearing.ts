/*
 * Turns fills into changes of positions, balances and records. A fill changes its holding, is
 * logged by note, which works out the fee, and is settled through the account's pay. Isolated
 * margin is really paid and refunded, while cross margin is only reserved again by hold, so the
 * methods branch on the margin type.
 */
import BigNumber from 'bignumber.js'
import type { Account } from './Account'
import type { Contract, Side } from './Contract'
import { Holding, ISOLATED } from './Holding'
import { type Attached, LIQUIDATION, type Ticket } from './Ticket'

type Fill = { volume: BigNumber; price: BigNumber; type: number; feeRate: number; orderId: string }

/** Applies fills to positions and balances. */
export class Clearing {
  /**
   * One counter numbers positions, trades, plans and immediate closes, so their ids don't collide
   * within an instance.
   */
  private lastId = 700000

  protected closeNow(account: Account, holding: Holding, type: number, now: number) {
    const { contract, size: volume } = holding
    const isLost = type === LIQUIDATION
    // Sides are 1 and 2, so 3 minus a side is the opposite one: closing a long sells at the best
    // bid.
    const price = isLost ? contract.mark : contract.bestFor((3 - holding.side) as Side)
    const feeRate = isLost ? contract.liquidationFee : contract.takerFee
    this.fillClose(account, holding, { volume, price, type, feeRate, orderId: this.nextId() }, now)
  }

  protected fillOpen(
    account: Account,
    contract: Contract,
    side: Side,
    fill: Fill,
    attached: Attached[],
    now: number,
  ) {
    // These shape only a new position; a known one keeps its own leverage and margin type.
    const { leverage, marginType } = account.setting(contract)
    const known = account.holdingOf(contract, side)
    const holding = known ?? new Holding(this.nextId(), contract, side, marginType, leverage, now)
    // Must come before the margin step: for a cross position, hold sums the margins of the
    // holdings listed in the account.
    if (!known) account.holdings.push(holding)
    this.withMargin(account, holding, () => holding.add(fill.volume, fill.price, now))
    const fee = this.note(account, holding, side, fill, new BigNumber(0), now)
    account.pay(fee.negated())
    for (const plan of attached) {
      // A new plan replaces the one of its type. An order with nothing attached leaves the plans
      // alone.
      const others = holding.plans.filter(({ strategyType }) => strategyType !== plan.strategyType)
      holding.plans = [...others, { ...plan, id: this.nextId(), ctime: now }]
    }
  }

  protected fillClose(account: Account, holding: Holding, fill: Fill, now: number) {
    const { volume, price } = fill
    // profitAt covers the whole position, so this takes the closed share. It must run before take
    // reduces the size.
    const profit = holding.profitAt(price).times(volume).div(holding.size)
    const fee = this.note(account, holding, (3 - holding.side) as Side, fill, profit, now)
    if (!account.closed.includes(holding)) account.closed.push(holding)
    const isIsolated = holding.marginType === ISOLATED
    const before = holding.margin
    holding.take(volume, price, profit, now)
    const freed = isIsolated ? before.minus(holding.margin) : new BigNumber(0)
    // Take an isolated long of 100 contracts, factor 0.001, entered at 50000 with leverage 20 and
    // no extra margin. Closing 40 at 50500 frees 100, earns 20 and costs a taker fee of 1.212, so
    // 118.788 is paid.
    const result = freed.plus(profit).minus(fee)
    if (holding.size.isZero()) {
      account.holdings = account.holdings.filter((other) => other !== holding)
      account.tickets = account.tickets.filter(({ closes }) => closes !== holding)
    }
    // An isolated position never costs more than its margin.
    account.pay(isIsolated ? BigNumber.max(0, result) : result)
  }

  /** Changes a position, then charges or refunds the change in its margin. */
  protected withMargin(account: Account, holding: Holding, change: () => void) {
    const before = holding.margin
    change()
    // Margin that grows from 250 to 300 gives -50, a charge; margin that shrinks gives a refund.
    if (holding.marginType === ISOLATED) account.pay(before.minus(holding.margin))
    else account.hold()
  }

  protected drop(account: Account, ticket: Ticket) {
    account.tickets = account.tickets.filter((other) => other !== ticket)
    // Frees the contracts that a limit close had reserved, so they can be closed by another order.
    if (ticket.closes) ticket.closes.closing = ticket.closes.closing.minus(ticket.volume)
    account.hold()
  }

  /** Records a fill and returns its fee. */
  protected note(account: Account, holding: Holding, side: Side, fill: Fill, profit: BigNumber, now: number) {
    const { volume, price, type, feeRate, orderId } = fill
    const { contract, leverage } = holding
    const fee = volume.times(contract.factor).times(price).times(feeRate)
    account.trades.push({
      id: this.nextId(),
      symbol: contract.symbol,
      entrustId: orderId,
      time: now,
      side: String(side),
      type,
      dealPrice: price.toFixed(),
      dealVolume: volume.toFixed(),
      fee: fee.toFixed(8),
      tradePnl: profit.toFixed(8),
      leverageLevel: leverage,
    })
    const isLost = type === LIQUIDATION
    // The label rests on an exact match, so a maker fill must carry the contract's own rate.
    const feeType = feeRate === contract.makerFee ? 'maker_fee' : 'taker_fee'
    account.noteCash(isLost ? 'liq_taker_fee' : feeType, fee.negated(), contract.symbol, now)
    if (!profit.isZero()) account.noteCash(isLost ? 'liq_pnl' : 'trade', profit, contract.symbol, now)
    return fee
  }

  protected nextId() {
    this.lastId += 1
    return String(this.lastId)
  }
}
