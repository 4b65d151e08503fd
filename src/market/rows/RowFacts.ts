import { Lang } from '@/core/language/Lang'
import type { TradingHours } from '@/core/time/isTradable'
import type { GameProduct } from '@/models/margin/binary/Issues'
import type { Kind } from '../favorites/keys'

/** What lists read of a product's configuration. */
export type RowConfig = TradingHours & {
  /** English and Chinese name, joined by ";". */
  name?: string
  currency?: string
  contractCode?: string
  baseCurrency?: string
  baseSymbol?: string
}

/** What a list row knows of its product beside the quote, above all the names by which the app's parts call it. */
export type RowFacts = {
  type: Kind
  /** The group that the row was made for. */
  subType?: string
  /** The product of the game. */
  obj?: GameProduct
  /** The name, what follows it, and the pattern for that: "BTC", "USDT", "/{0}". */
  name: [name: string, detail: string | number | undefined, pattern: string]
  favorKey: string
  favorCode: string
  isFavor: boolean
  /** How links of the server name the product, and what its page opens then. */
  linkId: string
  linkCode: string
  /** What the product's page opens. */
  chartKey: string
  /** Whether there is a product behind the row. Without one it isn't drawn. */
  check: boolean
  config?: RowConfig
  /** The prices of the last 24 hours. */
  dailyQuotesData?: number[]
  /** How many decimals the price is cut to; as it comes without. */
  digits?: () => number
}

/** The name of a configuration in the app's language. */
export function localName(config?: RowConfig): string {
  const [english = '', chinese] = (config?.name ?? '').split(';')
  return (Lang.language === Lang.support.zhCN && chinese) || english
}
