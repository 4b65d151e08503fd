/*
 * Changes to an account all end in set, which checks both parts before it stores them, so a
 * refused operation leaves the coin as it was.
 */
import BigNumber from 'bignumber.js'
import { Refusal } from './http'

export type Amount = BigNumber.Value

/** The coins of one account: what is free and what is held for open orders. Never below zero. */
export class Balances {
  private readonly coins = new Map<string, { free: BigNumber; frozen: BigNumber }>()

  constructor(start: Record<string, Amount> = {}) {
    for (const [coin, amount] of Object.entries(start)) this.add(coin, amount)
  }

  free(coin: string) {
    return this.of(coin).free
  }

  frozen(coin: string) {
    return this.of(coin).frozen
  }

  /**
   * A coin stays listed after its balance falls to zero, as entries are never removed.
   */
  get codes() {
    return [...this.coins.keys()]
  }

  add(coin: string, amount: Amount) {
    this.set(coin, this.free(coin).plus(amount), this.frozen(coin))
  }

  take(coin: string, amount: Amount) {
    this.add(coin, new BigNumber(amount).negated())
  }

  /**
   * Moves coins between the two parts: with 10 free, freezing 4 leaves 6 and 4, while freezing 11
   * is refused. Releasing is the same move with a negative amount.
   */
  freeze(coin: string, amount: Amount) {
    this.set(coin, this.free(coin).minus(amount), this.frozen(coin).plus(amount))
  }

  release(coin: string, amount: Amount) {
    this.freeze(coin, new BigNumber(amount).negated())
  }

  /** Spends from the held balance: an open order was filled. */
  spend(coin: string, amount: Amount) {
    this.set(coin, this.free(coin), this.frozen(coin).minus(amount))
  }

  /**
   * Reading an unknown coin gives zeros without creating an entry.
   */
  private of(coin: string) {
    return this.coins.get(coin) ?? { free: new BigNumber(0), frozen: new BigNumber(0) }
  }

  private set(coin: string, free: BigNumber, frozen: BigNumber) {
    if (free.isNegative() || frozen.isNegative()) throw new Refusal('Insufficient balance')
    this.coins.set(coin, { free, frozen })
  }
}
