import { apiPaths } from '@/core/net/apiPaths'
import type { PageGlobals } from '../protocol'

export type Product = { symbol: string; priceDigits: number; historyUrl: string }

/** The app names a product by its code or by that of its contract; the history knows only the first. */
export function productOf(code: string, { cfd, _domain }: Pick<PageGlobals, 'cfd' | '_domain'>): Product {
  const config = Object.values(cfd).find((known) => known.code === code || known.contractCode === code)
  const path = config?.type === 'FT' ? apiPaths.quote.history : apiPaths.spot.tradingViewHistory
  return {
    symbol: (config?.code ?? code).toUpperCase(),
    priceDigits: Number(config?.currentPricePrecision ?? config?.priceDigit ?? 2),
    historyUrl: _domain + path,
  }
}
