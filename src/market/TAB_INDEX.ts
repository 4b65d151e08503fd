import type { Kind } from '@/core/trading/kinds'

/** The tabs of the product lists. */
export const TAB_INDEX = {
  FAVORITE: 0,
  MARGIN: 1,
  BINARY: 2,
  SPOT: 3,
  PERPETUAL: 4,
} as const satisfies Record<'FAVORITE' | Uppercase<Kind>, number>
export type MarketTab = (typeof TAB_INDEX)[keyof typeof TAB_INDEX]

/** The tabs of the home tab's short list. */
export const HOME_TAB_INDEX = { FAVORITE: 0, GAINERS: 1, LOSERS: 2, VOLUME: 3 } as const
