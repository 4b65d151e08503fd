/*
 * Chooses what lies under the spot page's lower tabs by the index kept in Spot. The order book and
 * trades panels are those of the perpetual page, given spot depth and spotTrades instead. An
 * unmatched index shows nothing.
 */
import { observer } from 'mobx-react-lite'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { Spot } from '@/market/Spot'
import { OrderBookPanel } from '../book/OrderBookPanel'
import type { Depth } from '../book/useDepth'
import { SpotInfoTab } from '../info/SpotInfoTab'
import { TradesPanel } from '../trades/TradesPanel'
import { spotTrades } from '../trades/tradeSources'

export const SpotTabBody = observer(({ depth }: { depth: Depth }) => {
  const { tabIndex, TAB } = Spot
  if (tabIndex === TAB.ORDER_BOOK) return <OrderBookPanel depth={depth} />
  if (tabIndex === TAB.TRADES) return <TradesPanel source={spotTrades} />
  if (tabIndex === TAB.INTO) return <SpotInfoTab />
  return tabIndex === TAB.FEED ? <FeedTabs /> : null
})
