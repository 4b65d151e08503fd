/*
 * Stacks the title, search field, tabs and product list of a market drawer. All of them work on
 * the one `drawer` object: typing goes to `list.search`, and the field shows the text that
 * `list.page` holds.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Divider } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { MarketSearchBar } from '../list/filters/MarketSearchBar'
import { Products } from '../list/Products'
import { ListItem } from './ListItem'
import { MarketSortHeader } from './MarketSortHeader'
import { TradeDrawerHeader } from './TradeDrawerHeader'
import type { useMarketDrawer } from './useMarketDrawer'

type Props = {
  drawer: ReturnType<typeof useMarketDrawer>
  /** Shown next to the title. */
  badge?: ReactNode
  tabBar: ReactNode
}

/** The layout shared by the live and the demo market drawer. */
export const DrawerLayout = observer(({ drawer, badge, tabBar }: Props) => {
  const { list, isDrawn, close, handleItemPress } = drawer
  // `isDrawn` stays true after the first opening, so closing the drawer doesn't unmount the list,
  // and the next opening needn't build it again.
  if (!isDrawn) return null
  return (
    <>
      <TradeDrawerHeader badge={badge} onClose={close} />
      <MarketSearchBar
        value={list.page.searchVal}
        fontSize={appTheme.guide.fontSize.M}
        containerStyle={{ paddingHorizontal: 20, paddingVertical: 12 }}
        onChangeText={list.search}
      />
      {tabBar}
      <Divider />
      <Products list={list} Head={MarketSortHeader} Item={ListItem} handleItemPress={handleItemPress} />
    </>
  )
})
