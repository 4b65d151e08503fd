import { observer } from 'mobx-react-lite'
import { DrawerLayout } from './DrawerLayout'
import { ProductTabBar } from './ProductTabBar'
import { useMarketDrawer } from './useMarketDrawer'

/** Every product, over any screen, to choose what the order sheet or the product page shows. */
export const MarketDrawer = observer(() => {
  const drawer = useMarketDrawer()
  const { page, changeTab } = drawer.list
  return (
    <DrawerLayout drawer={drawer} tabBar={<ProductTabBar value={page.tabindex} onChange={changeTab} />} />
  )
})
