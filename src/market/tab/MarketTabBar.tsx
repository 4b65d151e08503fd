/*
 * Gives the shared kind tabs the market tab's translation keys, one for each tab index; the
 * selected tab and its change handler pass straight through.
 */
import { KindTabs } from '../list/filters/KindTabs'
import { TAB_INDEX } from '../TAB_INDEX'

const texts = {
  [TAB_INDEX.FAVORITE]: 'market.tab.favorites',
  [TAB_INDEX.MARGIN]: 'market.tab.margin',
  [TAB_INDEX.BINARY]: 'market.tab.binary',
  [TAB_INDEX.SPOT]: 'market.tab.spot',
  [TAB_INDEX.PERPETUAL]: 'market.tab.perpetual',
}

export const MarketTabBar = (props: { value: number; onChange: (tab: number) => void }) => (
  <KindTabs texts={texts} {...props} />
)
