/*
 * Chooses what lies under the perpetual page's lower tabs by the index kept in Perpetual, which
 * PerpetualTabHeader sets. An index that matches none of the tabs shows nothing.
 */
import { observer } from 'mobx-react-lite'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { CoinGlass } from '@/chart/insight/CoinGlass'
import { Perpetual } from '@/market/Perpetual'
import { OrderBookPanel } from '../book/OrderBookPanel'
import type { Depth } from '../book/useDepth'
import { PerpetualInfoTab } from '../info/PerpetualInfoTab'
import { TradesPanel } from '../trades/TradesPanel'
import { perpetualTrades } from '../trades/tradeSources'

/**
 * The depth is handed in by the page, so leaving the order book tab unmounts the panel but not the
 * state behind it.
 */
export const PerpetualTabBody = observer(({ depth }: { depth: Depth }) => {
  const { tabIndex, TAB } = Perpetual
  if (tabIndex === TAB.ORDER_BOOK) return <OrderBookPanel depth={depth} />
  if (tabIndex === TAB.TRADES) return <TradesPanel source={perpetualTrades} />
  if (tabIndex === TAB.INTO) return <PerpetualInfoTab />
  if (tabIndex === TAB.DATA) return <CoinGlass perpetual />
  return tabIndex === TAB.FEED ? <FeedTabs /> : null
})
