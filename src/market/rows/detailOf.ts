import type { MarketRow } from './MarketRow'

/** What follows a product's name in lists: "/USDT", "-5m". */
export const detailOf = ({ extra: { name } }: MarketRow) => name[2].replace('{0}', String(name[1] ?? ''))
