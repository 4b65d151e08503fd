import BigNumber from 'bignumber.js'
import { type Book, hasMoved, MONEY_IN, MONEY_OUT, note } from '../../ledger'
import { random } from '../../random'
import { day, timeOfDay } from '../../serverTime'
import type { User } from '../../Users'

/** How far back the past reaches. The accounts were first filled the day before. */
export const pastDays = 370

type Account = 'spot' | 'margin' | 'perpetual'
type Details = { explain: string; createTime: number; status?: number; [detail: string]: unknown }

/**
 * Writes a generated history into a user's ledger, the same at every start, and sums the changes per account.
 */
export class Diary {
  readonly next = random(24)
  private readonly now = Date.now()
  private readonly sums = new Map<string, BigNumber>()

  constructor(readonly user: User) {}

  /** A random number in a range. */
  between(least: number, most: number, digits = 2) {
    return Number((least + this.next() * (most - least)).toFixed(digits))
  }

  pick<Item>(items: readonly Item[]) {
    return items[Math.floor(this.next() * items.length)]!
  }

  hex(length: number) {
    return Array.from({ length }, () => Math.floor(this.next() * 16).toString(16)).join('')
  }

  /** Random times of one day, in order. Today's are all in the past. */
  moments(daysAgo: number, count: number) {
    const start = this.now - timeOfDay(this.now) - daysAgo * day
    const length = Math.min(day, this.now - start)
    return Array.from({ length: count }, () => start + Math.floor(this.next() * length)).sort((a, b) => a - b)
  }

  moment(daysAgo: number) {
    return this.moments(daysAgo, 1)[0]!
  }

  /** Money in, or with a negative amount money out. */
  move(account: Account, book: Book, currency: string, amount: number, details: Details) {
    const type = amount < 0 ? MONEY_OUT : MONEY_IN
    note(this.user, [book], { ...details, type, currency, money: Math.abs(amount) })
    if (hasMoved(details)) this.count(account, currency, amount)
  }

  count(account: Account, currency: string, amount: number) {
    this.sums.set(`${account} ${currency}`, this.sumOf(account, currency).plus(amount))
  }

  /** The opening balance that leads to the account's current balance. */
  opening(account: Account, currency: string) {
    return this.user[account].free(currency).minus(this.sumOf(account, currency)).toNumber()
  }

  private sumOf(account: Account, currency: string) {
    return this.sums.get(`${account} ${currency}`) ?? new BigNumber(0)
  }
}
