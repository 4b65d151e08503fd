import { Binary } from '@/market/Binary'
import { Favor } from '@/market/Favor'
import { Margin } from '@/market/Margin'
import type { PageController } from '@/market/PageController'
import { Perpetual } from '@/market/Perpetual'
import type { MarketRow } from '@/market/rows/MarketRow'
import { Spot } from '@/market/Spot'
import { TAB_INDEX } from '@/market/TAB_INDEX'

type Groups = {
  /** Where the dictionary keeps the groups' names. */
  texts: string
  keys: () => string[]
  index: 'favorSubIndex' | 'subIndex' | 'spotSubIndex'
  choose: (page: PageController, index: number) => void
  rows: (key: string) => MarketRow[] | undefined
}

/** The tabs that are divided into groups. */
const grouped: Record<number, Groups> = {
  [TAB_INDEX.FAVORITE]: {
    texts: 'market.favorite.',
    keys: () => Favor.tabKeys,
    index: 'favorSubIndex',
    choose: (page, index) => page.setFavorSubIndex(index),
    rows: (key) => Favor.latestData[key as 'all'],
  },
  [TAB_INDEX.MARGIN]: {
    texts: 'market.margin.',
    keys: () => Margin.tabKeys,
    index: 'subIndex',
    choose: (page, index) => page.setSubIndex(index),
    rows: (key) => Margin.latestData.data[key],
  },
  [TAB_INDEX.SPOT]: {
    texts: 'market.spot.',
    keys: () => Spot.tabKeys,
    index: 'spotSubIndex',
    choose: (page, index) => page.setSpotSubIndex(index),
    rows: (key) => Spot.latestData.data[key],
  },
}
const whole: Record<number, () => MarketRow[]> = {
  [TAB_INDEX.BINARY]: () => Binary.latestData.data,
  [TAB_INDEX.PERPETUAL]: () => Perpetual.latestData.data,
}

export const groupsOf = (tab: number): Groups | undefined => grouped[tab]

/** The rows of the open tab and group; nothing where the group isn't there. */
export function rowsOf(page: PageController): MarketRow[] | undefined {
  const groups = grouped[page.tabindex]
  return groups ? groups.rows(groups.keys()[page[groups.index]] ?? '') : whole[page.tabindex]?.()
}
