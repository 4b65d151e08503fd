export type Level = {
  /** Written with the product's price decimals, so that it can be looked up. */
  price: string
  amount: string
  value: number
}

/** One side of an order book. Updates take constant time; sorting happens only when the levels are read. */
export class BookSide {
  private readonly byPrice = new Map<string, Level>()
  private ordered?: readonly Level[]

  constructor(private readonly isBid: boolean) {}

  get size() {
    return this.byPrice.size
  }

  /** Best price first. */
  get levels(): readonly Level[] {
    const sign = this.isBid ? -1 : 1
    this.ordered ??= [...this.byPrice.values()].sort((a, b) => (a.value - b.value) * sign)
    return this.ordered
  }

  /** Sets a level's amount; zero removes the level. */
  set(price: string, amount: string) {
    const level = this.byPrice.get(price)
    const isThere = Number(amount) > 0
    if (isThere && level) level.amount = amount
    else if (isThere) this.byPrice.set(price, { price, amount, value: Number(price) })
    else if (level) this.byPrice.delete(price)
    if (isThere !== !!level) this.ordered = undefined
  }

  clear() {
    this.byPrice.clear()
    this.ordered = undefined
  }
}
