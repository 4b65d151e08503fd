/*
 * Shows what belongs to the margin page's selected lower tab.
 */
import { observer } from 'mobx-react-lite'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { CoinGlass } from '@/chart/insight/CoinGlass'
import { ProductInfoTab } from '../info/ProductInfoTab'
import { Tab } from '../Tab'
import { useMarginTabs } from './useMarginTabs'

export const ProductTabBody = observer(() => {
  // Goes by name because places shift: index 0 is tradeData for a coin and info for other
  // products.
  const name = useMarginTabs().names[Tab.tabIndex]
  if (name === 'tradeData') return <CoinGlass />
  if (name === 'info') return <ProductInfoTab />
  return name === 'feed' ? <FeedTabs /> : null
})
