/*
 * Ties each market tab to the rows it shows and, where it is divided, to its groups. `groupsOf`
 * gives the group tabs what they draw, and `rowsOf` turns the page's open tab and selected place
 * into a group key, by which it reads the rows from that tab's store.
 */
import { Binary } from '@/market/Binary'
import { Favor } from '@/market/Favor'
import { Margin } from '@/market/Margin'
import type { PageController } from '@/market/PageController'
import { Perpetual } from '@/market/Perpetual'
import type { MarketRow } from '@/market/rows/MarketRow'
import { Spot } from '@/market/Spot'
import { type MarketTab, TAB_INDEX } from '@/market/TAB_INDEX'

type Groups = {
  /** Where the dictionary keeps the groups' names. */
  texts: string
  /**
   * A function, so the keys are read at each call and not once when the module loads.
   */
  keys: () => string[]
  index: 'favorSubIndex' | 'subIndex' | 'spotSubIndex'
  choose: (page: PageController, index: number) => void
}
type Tab = {
  /** None where the tab isn't divided. */
  groups?: Groups
  rows: (group: string) => MarketRow[] | undefined
}

const tabs: Record<number, Tab> = {
  [TAB_INDEX.FAVORITE]: {
    groups: {
      texts: 'market.favorite.',
      keys: () => Favor.tabKeys,
      index: 'favorSubIndex',
      choose: (page, index) => page.setFavorSubIndex(index),
    },
    rows: (group) => Favor.latestData[group as 'all'],
  },
  [TAB_INDEX.MARGIN]: {
    groups: {
      texts: 'market.margin.',
      keys: () => Margin.tabKeys,
      index: 'subIndex',
      choose: (page, index) => page.setSubIndex(index),
    },
    rows: (group) => Margin.latestData.data[group],
  },
  [TAB_INDEX.BINARY]: { rows: () => Binary.latestData.data },
  [TAB_INDEX.SPOT]: {
    groups: {
      texts: 'market.spot.',
      keys: () => Spot.tabKeys,
      index: 'spotSubIndex',
      choose: (page, index) => page.setSpotSubIndex(index),
    },
    rows: (group) => Spot.latestData.data[group],
  },
  [TAB_INDEX.PERPETUAL]: { rows: () => Perpetual.latestData.data },
} satisfies Record<MarketTab, Tab>

export const groupsOf = (tab: number): Groups | undefined => tabs[tab]?.groups

/** The rows of the open tab and group; nothing where the group isn't there. */
export function rowsOf(page: PageController): MarketRow[] | undefined {
  const tab = tabs[page.tabindex]
  // On the margin tab a `subIndex` of 1 picks the second of `Margin.tabKeys`. An undivided tab
  // gives no group, and its `rows` ignores the argument.
  const group = tab?.groups?.keys()[page[tab.groups.index]]
  return tab?.rows(group ?? '')
}
