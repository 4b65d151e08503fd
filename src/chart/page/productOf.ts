import { apiPaths } from '@/core/net/apiPaths'
import type { PageGlobals } from '../protocol'

export type Product = { symbol: string; priceDigits: number; historyUrl: string }
type Globals = Pick<PageGlobals, 'cfd' | '_domain' | '_isPerpetual' | '_newSpotList'>

/** The app passes a product's code or its contract's code; the history accepts only the first. */
export function productOf(code: string, { cfd, _domain, _isPerpetual, _newSpotList }: Globals): Product {
  const config = Object.values(cfd).find((known) => known.code === code || known.contractCode === code)
  const symbol = (config?.code ?? code).toUpperCase()
  // The server has two history endpoints. The engines use the same ones for their daily lines.
  const path =
    _isPerpetual || _newSpotList.includes(symbol) ? apiPaths.spot.tradingViewHistory : apiPaths.quote.history
  return {
    symbol,
    priceDigits: Number(config?.currentPricePrecision ?? config?.priceDigit ?? 2),
    historyUrl: _domain + path,
  }
}
