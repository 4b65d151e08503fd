import { reaction, when } from 'mobx'
import { Core } from '@/core/Core'
import type { PagedList } from '@/core/lists/PagedList'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Market } from './ChartSource'

type Release = () => void
type RowSource = { startData(key: string): unknown; endData(key: string): unknown }
type History = { pages: Pick<PagedList<unknown>, 'isLoaded' | 'isLoading' | 'catchUp'> }

function holdRows(engine: RowSource, key: string): Release {
  engine.startData(key)
  return () => engine.endData(key)
}

/** Loads more of the past trades once a visit, and the new ones whenever a filled order has changed what the user has. */
function holdHistory(
  { pages }: History,
  loadMore: () => void,
  holdings: () => unknown,
  isReturn: boolean,
): Release {
  const { isLoaded } = pages
  // It covers the page, so it comes first: later the overlay would drop over a page that is in use.
  if (!isReturn || !isLoaded) loadMore()
  const releases = [
    // Orders may have been filled since the last chart was shown.
    when(
      () => !pages.isLoading,
      () => isLoaded && pages.catchUp(),
    ),
    reaction(holdings, () => Store.login && pages.catchUp()),
  ]
  return () => {
    for (const release of releases) release()
  }
}

/** Each coin's free balance, as a text that can be compared. */
const spotBalances = () => Core.Launcher.user.wallet?.userAssetList.map(({ money }) => money).join()

function TRADE_DATA_STREAMS({ type, yv }: Market, isReturn: boolean): Release[] {
  if (type === 'binary') return []
  if (type === 'spot') {
    return [
      holdHistory(yv.history, () => yv.updateHistory(toastMsgShow), spotBalances, isReturn),
      holdRows(yv, 'spot_history'),
      yv.order.hold(),
      holdRows(yv, 'spot_order'),
    ]
  }
  if (type === 'perpetual') {
    yv.updateOrderAndRealTime()
    const keys = ['perpetual_order', 'perpetual_history', 'perpetual_positionHistory']
    return [
      holdHistory(
        yv.history,
        () => yv.updateTradeHistory(toastMsgShow),
        () => yv.position.rawData,
        isReturn,
      ),
      ...keys.map((key) => holdRows(yv, key)),
      yv.holdTimer(),
    ]
  }
  return [yv.record.hold(), yv.order.hold(), yv.position.hold()]
}

/** Keeps the user's orders, positions and history up to date. Returns a function that stops it. */
export function holdTradeStreams(market: Market, isReturn: boolean): Release {
  const releases = TRADE_DATA_STREAMS(market, isReturn)
  return () => {
    for (const release of releases) release()
  }
}
