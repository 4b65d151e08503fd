import { displayName } from '@/core/language/displayName'
import { marketFavorites } from '../favorites/marketFavorites'
import type { Quote } from './MarketRow'
import type { RowConfig, RowFacts } from './RowFacts'

type Engine = {
  total: Record<string, { config: RowConfig }>
  data: { dailyQuotesData: Record<string, number[] | undefined> }
}

/** An item's configuration once it has arrived. */
export const loadedConfig = (item?: { config: RowConfig }) => (item?.config.code ? item.config : undefined)

export const isFavorite = (kind: RowFacts['type'], code: string) =>
  marketFavorites.market[kind].includes(code)

/** Whether a kept favourite is a month of this future: CL2703 of CL. */
const isMonthOf = (id: string, kept: string) => kept.startsWith(id) && /^\d+$/.test(kept.slice(id.length))

/** The facts of a product that is traded against a currency. */
export function pairFacts(
  type: 'margin' | 'spot',
  subType: string,
  quote: Quote,
  { total, data }: Engine,
): RowFacts {
  const { id = '', code } = quote
  const config = loadedConfig(total[id])
  const star = marketFavorites.market[type].find((kept) => kept === code || isMonthOf(id, kept))
  return {
    type,
    subType,
    name: [displayName(config?.name), config?.currency, '/{0}'],
    favorKey: `@favor:${type}`,
    favorCode: star ?? code,
    isFavor: !!star,
    linkId: id,
    // A future's row goes on to the next month.
    get linkCode() {
      return quote.code
    },
    get chartKey() {
      return quote.code
    },
    check: !!id,
    config,
    dailyQuotesData: data.dailyQuotesData[config?.code ?? ''],
  }
}
