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

/** The facts of a product that is traded against a currency. */
export function pairFacts(
  type: 'margin' | 'spot',
  subType: string,
  { id = '', code }: Quote,
  { total, data }: Engine,
): RowFacts {
  const config = loadedConfig(total[id])
  return {
    type,
    subType,
    name: [displayName(config?.name), config?.currency, '/{0}'],
    favorKey: `@favor:${type}`,
    favorCode: code,
    isFavor: isFavorite(type, code),
    linkId: id,
    linkCode: code,
    chartKey: code,
    check: !!id,
    config,
    dailyQuotesData: data.dailyQuotesData[config?.code ?? ''],
  }
}
