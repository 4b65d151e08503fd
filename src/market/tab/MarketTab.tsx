/*
 * Lays out the market screen: search field and kind tabs on top, the product table below.
 * `useMarketTab` supplies the list, whose page state feeds the filters and whose methods take
 * their input, while the current page name decides whether the screen is displayed at all.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/uiKit'
import { useIsDrawn } from '@/components/useIsDrawn'
import { PageView } from '@/core/PageView'
import { appTheme } from '@/core/theme/appTheme'
import { MarketSearchBar } from '../list/filters/MarketSearchBar'
import type { ProductList } from '../list/ProductList'
import { Products } from '../list/Products'
import { ListItem } from './ListItem'
import { MarketTabBar } from './MarketTabBar'
import { Thead } from './Thead'
import { useMarketTab } from './useMarketTab'

/** Apart from the screen, which renders again whenever the route changes. */
const Filters = observer(({ list }: { list: ProductList }) => (
  <>
    <MarketSearchBar
      value={list.page.searchVal}
      fontSize={appTheme.guide.fontSize.M}
      containerStyle={styles.search}
      onChangeText={list.search}
    />
    <MarketTabBar value={list.page.tabindex} onChange={list.changeTab} />
    <Divider />
  </>
))

/** Every product of the exchange, live. */
export const MarketTab = observer(({ route }: { route: { params?: { defTab?: number } } }) => {
  const { list, handleItemPress } = useMarketTab(route.params?.defTab)
  const isDrawn = useIsDrawn()
  // A ref is enough: it changes only in a render that `PageView.page` has already caused.
  const hasOpened = useRef(false)
  const isOpen = PageView.page === 'marketTab'
  // Stays true after the first opening. Until then the screen counts as not covered even if the
  // page name is still another one, so its first drawing is not suppressed.
  hasOpened.current ||= isOpen
  // While another screen covers it, nothing of it is drawn, and the list keeps its place.
  const isCovered = hasOpened.current && !isOpen
  // Covering only sets `display: 'none'`; the components stay mounted and keep their state.
  return (
    <View style={[styles.page, isCovered && styles.covered]}>
      <Filters list={list} />
      {isDrawn && <Products list={list} Head={Thead} Item={ListItem} handleItemPress={handleItemPress} />}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  covered: { display: 'none' },
  search: { paddingHorizontal: 20, paddingVertical: 12 },
})
