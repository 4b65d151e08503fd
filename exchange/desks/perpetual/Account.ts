import BigNumber from 'bignumber.js'
import { Refusal } from '../../http'
import type { User } from '../../Users'
import type { Contract, Side } from './Contract'
import { CROSS, type Holding, ISOLATED, type MarginType } from './Holding'
import type { Ticket } from './Ticket'

export type Setting = { leverage: number; marginType: MarginType }
export type Trade = Record<string, unknown> & { symbol: string; time: number; type: number }
type Cash = { id: number; type: string; amount: string; currency: string; symbol: string; time: number }

const sum = (figures: BigNumber[]) => figures.reduce((total, figure) => total.plus(figure), new BigNumber(0))

/**
 * One user's futures account. The margin of isolated positions leaves the balance and returns when they
 * close; that of cross positions and open orders is held within it.
 */
export class Account {
  isAccepted = false
  holdings: Holding[] = []
  tickets: Ticket[] = []
  readonly closed: Holding[] = []
  readonly trades: Trade[] = []
  /** Every change of the balance except margins, which are returned. */
  readonly cashFlow: Cash[] = []
  private readonly settings = new Map<string, Setting>()

  constructor(readonly user: User) {}

  setting({ code }: Contract): Setting {
    return this.settings.get(code) ?? { leverage: 20, marginType: ISOLATED }
  }

  set({ code }: Contract, setting: Setting) {
    this.settings.set(code, setting)
  }

  get balance() {
    return this.user.perpetual.free('USDT').plus(this.user.perpetual.frozen('USDT'))
  }

  get crossHoldings() {
    return this.holdings.filter(({ marginType }) => marginType === CROSS)
  }

  get positionMargin() {
    return sum(this.crossHoldings.map(({ margin }) => margin))
  }

  get crossProfit() {
    return sum(this.crossHoldings.map(({ profit }) => profit))
  }

  get frozen() {
    return sum(this.tickets.map(({ held }) => held))
  }

  /** The balance for new orders, before unrealised losses. */
  get unused() {
    return this.balance.minus(this.positionMargin).minus(this.frozen)
  }

  /** An unrealised loss reduces it; an unrealised profit does not add to it. */
  get free() {
    return this.unused.plus(BigNumber.min(0, this.crossProfit))
  }

  /** The funds that back a position, without its own profit or loss. */
  collateralOf(holding: Holding) {
    if (holding.marginType === ISOLATED) return holding.margin
    const others = this.crossHoldings.filter((other) => other !== holding)
    const needs = others.map((other) => this.needs(other))
    return this.balance
      .minus(this.frozen)
      .plus(sum(others.map(({ profit }) => profit)))
      .minus(sum(needs))
  }

  /** Maintenance margin plus the liquidation fee at the current mark price. */
  needs(holding: Holding) {
    const { mark, liquidationFee } = holding.contract
    return holding.maintenance.plus(holding.amount.times(mark).times(liquidationFee))
  }

  isLost(holding: Holding) {
    return this.collateralOf(holding).plus(holding.profit).lte(this.needs(holding))
  }

  notionalOf(contract: Contract) {
    const isOf = (item: Holding | Ticket) => item.contract === contract
    const orders = this.tickets.filter(isOf).map(({ notional, side, price, volume }) => {
      const atLast = BigNumber.max(price, contract.last).times(volume).times(contract.factor)
      return side === 2 ? atLast : notional
    })
    return { position: sum(this.holdings.filter(isOf).map(({ notional }) => notional)), order: sum(orders) }
  }

  holding(id: unknown) {
    const found = this.holdings.find((holding) => holding.id === String(id))
    if (!found) throw new Refusal('The position does not exist')
    return found
  }

  holdingOf(contract: Contract, side: Side) {
    return this.holdings.find((holding) => holding.contract === contract && holding.side === side)
  }

  /** Moves money in or out. A loss can't take more than there is. */
  pay(amount: BigNumber) {
    const coins = this.user.perpetual
    coins.release('USDT', coins.frozen('USDT'))
    coins.add('USDT', BigNumber.max(amount, coins.free('USDT').negated()))
    this.hold()
  }

  noteCash(type: string, amount: BigNumber.Value, symbol = '', time = Date.now()) {
    const id = 900001 + this.cashFlow.length
    this.cashFlow.push({ id, type, amount: new BigNumber(amount).toFixed(8), currency: 'USDT', symbol, time })
  }

  /** Reserves what positions and orders need, so that it can't be transferred. */
  hold() {
    const coins = this.user.perpetual
    coins.release('USDT', coins.frozen('USDT'))
    coins.freeze('USDT', BigNumber.min(coins.free('USDT'), this.positionMargin.plus(this.frozen)).dp(8))
  }

  record() {
    const isolated = this.holdings.filter(({ marginType }) => marginType === ISOLATED)
    const equity = this.balance
      .plus(this.crossProfit)
      .plus(sum(isolated.map(({ margin, profit }) => margin.plus(profit))))
    const free = this.free.toFixed(8)
    return {
      equitySum: equity.toFixed(8),
      accounts: {
        USDT: {
          equity: equity.toFixed(8),
          accb: this.balance.toFixed(8),
          availableBalance: free,
          canWithdrawAmount: BigNumber.max(0, free).toFixed(8),
          frozen: this.frozen.toFixed(8),
          positionMargin: this.positionMargin.toFixed(8),
          unrealisedPNL: this.crossProfit.toFixed(8),
          breakevened: '0',
          bonusAmount: '0',
          limitsAmount: '0',
        },
      },
    }
  }
}
