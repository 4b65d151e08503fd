import { untracked } from 'mobx'
import { cutPadded } from '@/core/numbers/cut'
import { numberWithCommas, toCommaUint } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { isOpenNow } from './isOpenNow'
import type { RowFacts } from './RowFacts'

/** An engine's quote row. */
export type Quote = {
  id?: string
  code: string
  name?: string
  des?: string
  baseCurrency?: string
  price?: Figure
  /** The reference price of the change. */
  prev?: Figure
  /** The amount traded in 24 hours. */
  total?: Figure
  max?: Figure
  min?: Figure
  isUp?: boolean
  rate?: string
  flux?: boolean | null
}

/**
 * A snapshot of one product in a market list. Lists are rebuilt on every tick and render few of their rows,
 * so texts are formatted on read. They are class getters: a spread copy lacks them.
 */
export class MarketRow {
  readonly id
  readonly code
  readonly name
  readonly des
  readonly baseCurrency
  readonly price
  readonly prev
  readonly total
  readonly max
  readonly min
  readonly isUp
  /** Whether the last move was up or down; null when the price didn't change. */
  readonly flux: boolean | null
  private texts?: RowExtra

  constructor(
    private readonly quote: Quote,
    private readonly facts: RowFacts,
    private readonly isFavorAll = false,
  ) {
    this.id = quote.id
    this.code = quote.code
    this.name = quote.name
    this.des = quote.des
    this.baseCurrency = quote.baseCurrency
    this.price = quote.price
    this.prev = quote.prev
    this.total = quote.total
    this.max = quote.max
    this.min = quote.min
    this.isUp = !!quote.isUp
    // Lists follow their product's change counter; hundreds of further observers would only cost time.
    this.flux = untracked(() => quote.flux) ?? null
  }

  get extra(): RowExtra {
    this.texts ??= Object.assign(new RowTexts(this, this.facts, this.isFavorAll), this.facts)
    return this.texts
  }

  /** Whether the product has a price yet. */
  get isQuoted(): boolean {
    return !!Number(this.price)
  }

  /** The change in percent, such as "-1.20%". */
  get rate(): string {
    return this.quote.rate ?? '0.00%'
  }

  /** The row with the quote as it is now. */
  now(): MarketRow {
    return new MarketRow(this.quote, this.facts)
  }

  /** The row as the list of all favourites shows it: with its kind. */
  inAll(): MarketRow {
    return new MarketRow(this.quote, this.facts, true)
  }
}

type RowExtra = Readonly<RowFacts> & RowTexts

class RowTexts {
  private priceText?: string

  constructor(
    private readonly row: Pick<MarketRow, 'price' | 'total'>,
    private readonly facts: RowFacts,
    /** Whether the row is in the combined list of all favourites. */
    readonly isFavorAll: boolean,
  ) {}

  get price(): string {
    this.priceText ??= this.makePrice()
    return this.priceText
  }

  /** The value traded in 24 hours. */
  get volume(): string {
    return toCommaUint(String(Number(this.row.price || 0) * Number(this.row.total || 0)), 4)
  }

  get isClosed(): boolean {
    const { type, config } = this.facts
    return type !== 'perpetual' && !!config && !isOpenNow(config)
  }

  private makePrice() {
    const { price } = this.row
    const { digits } = this.facts
    return numberWithCommas(digits ? cutPadded(price, digits()) : price || 0)
  }
}
