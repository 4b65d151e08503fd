import { observer } from 'mobx-react-lite'
import { Divider } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { MarketSearchBar } from '../list/MarketSearchBar'
import { Products } from '../list/Products'
import { ListItem } from './ListItem'
import { MarketSortHeader } from './MarketSortHeader'
import { ProductTabBar } from './ProductTabBar'
import { TradeDrawerHeader } from './TradeDrawerHeader'
import { useMarketDrawer } from './useMarketDrawer'

/** Every product, over any screen, to choose what the order sheet or the product page shows. */
export const MarketDrawer = observer(() => {
  const { list, isDrawn, close, handleItemPress } = useMarketDrawer()
  if (!isDrawn) return null
  return (
    <>
      <TradeDrawerHeader onClose={close} />
      <MarketSearchBar
        value={list.page.searchVal}
        fontSize={appTheme.guide.fontSize.M}
        containerStyle={{ paddingHorizontal: 20, paddingVertical: 12 }}
        onChangeText={list.search}
      />
      <ProductTabBar value={list.page.tabindex} onChange={list.changeTab} />
      <Divider />
      <Products list={list} Head={MarketSortHeader} Item={ListItem} handleItemPress={handleItemPress} />
    </>
  )
})
