import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/uiKit'
import { useIsDrawn } from '@/components/useIsDrawn'
import { PageView } from '@/core/PageView'
import { appTheme } from '@/core/theme/appTheme'
import { Favor } from '../Favor'
import { FavorDef } from '../favorites/FavorDef'
import { GroupTabs } from '../list/GroupTabs'
import { List } from '../list/List'
import { MarketSearchBar } from '../list/MarketSearchBar'
import { TAB_INDEX } from '../TAB_INDEX'
import { ListItem } from './ListItem'
import { MarketTabBar } from './MarketTabBar'
import { Thead } from './Thead'
import { useMarketTab } from './useMarketTab'

type ProductsProps = ReturnType<typeof useMarketTab>

/** The groups, the column heads and the rows of the chosen tab, or the favourites on offer. */
const Products = observer(({ list, handleItemPress }: ProductsProps) => {
  const { tabindex, sortBy, ascDesc } = list.page
  const hasRows = tabindex !== TAB_INDEX.FAVORITE || Favor.hasFavor
  return (
    <>
      <GroupTabs list={list} />
      {!list.isOffering && (
        <>
          <Thead
            isFavor={list.isFavor}
            sortBy={sortBy}
            ascDesc={ascDesc}
            onFavor={list.toggleFavor}
            onChangeSort={list.changeSort}
          />
          <Divider />
        </>
      )}
      {hasRows && (
        <List
          data={list.rows}
          tabIndex={tabindex}
          Item={ListItem}
          onItemFavor={list.toggleRow}
          handleItemPress={handleItemPress}
        />
      )}
      {list.isOffering && <FavorDef />}
    </>
  )
})

/** Every product of the exchange, live. */
export const MarketTab = observer(({ route }: { route: { params?: { defTab?: number } } }) => {
  const { list, handleItemPress } = useMarketTab(route.params?.defTab)
  const isDrawn = useIsDrawn()
  // Out of sight it keeps its place and costs nothing.
  if (PageView.page !== 'marketTab') return null
  return (
    <View style={styles.page}>
      <MarketSearchBar
        value={list.page.searchVal}
        fontSize={appTheme.guide.fontSize.M}
        containerStyle={styles.search}
        onChangeText={list.search}
      />
      <MarketTabBar value={list.page.tabindex} onChange={list.changeTab} />
      <Divider />
      {isDrawn && <Products list={list} handleItemPress={handleItemPress} />}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  search: { paddingHorizontal: 20, paddingVertical: 12 },
})
