import type { TradingHours } from '@/core/time/isTradable'
import type { Kind } from '@/core/trading/kinds'
import type { GameProduct } from '@/models/margin/binary/Issues'

/** What lists read of a product's configuration. */
export type RowConfig = TradingHours & {
  /** English and Chinese name, joined by ";". */
  name?: string
  currency?: string
  contractCode?: string
  baseCurrency?: string
  baseSymbol?: string
}

/**
 * A list row's product data apart from the quote, mainly the ids that different parts of the app use for it.
 */
export type RowFacts = {
  type: Kind
  /** The group that the row was made for. */
  subType?: string
  /** The Flarion product. */
  obj?: GameProduct
  /** The name, what follows it, and the pattern for that: "BTC", "USDT", "/{0}". */
  name: [name: string, detail: string | number | undefined, pattern: string]
  favorKey: string
  favorCode: string
  isFavor: boolean
  /** The product's id in server links, and the code that such a link opens. */
  linkId: string
  linkCode: string
  /** The code that the product page is opened with. */
  chartKey: string
  /** Whether there is a product behind the row. Without one it isn't drawn. */
  check: boolean
  config?: RowConfig
  /** The prices of the last 24 hours. */
  dailyQuotesData?: number[]
  /** How many decimals the price is cut to. Without it the price is not cut. */
  digits?: () => number
}
