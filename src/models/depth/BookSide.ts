export type Level = {
  /** Written with the product's price decimals, so that it can be looked up. */
  price: string
  amount: string
  value: number
}

/** One side of an order book: a change costs the same however long the side is, and its order waits until asked for. */
export class BookSide {
  private readonly byPrice = new Map<string, Level>()
  private ordered?: readonly Level[]

  constructor(private readonly isBid: boolean) {}

  get size() {
    return this.byPrice.size
  }

  /** From the best price on. */
  get levels(): readonly Level[] {
    const way = this.isBid ? -1 : 1
    this.ordered ??= [...this.byPrice.values()].sort((a, b) => (a.value - b.value) * way)
    return this.ordered
  }

  /** Gives a price its new amount; one of zero takes the level out. */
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
