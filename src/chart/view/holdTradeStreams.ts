import type { PagedList } from '@/core/lists/PagedList'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Market } from './ChartSource'

type Release = () => void
type RowSource = { startData(key: string): unknown; endData(key: string): unknown }
type History = { pages: Pick<PagedList<unknown>, 'catchUp'> }

const newTradesPeriod = 5000

function holdRows(engine: RowSource, key: string): Release {
  engine.startData(key)
  return () => engine.endData(key)
}

/** Loads more of the past trades, then keeps adding the new ones. */
function holdHistory({ pages }: History, loadMore: () => void): Release {
  loadMore()
  const timer = setInterval(pages.catchUp, newTradesPeriod)
  return () => clearInterval(timer)
}

function TRADE_DATA_STREAMS({ type, yv }: Market): Release[] {
  if (type === 'binary') return []
  if (type === 'spot') {
    return [
      holdHistory(yv.history, () => yv.updateHistory(toastMsgShow)),
      holdRows(yv, 'spot_history'),
      yv.order.hold(),
      holdRows(yv, 'spot_order'),
    ]
  }
  if (type === 'perpetual') {
    yv.updateOrderAndRealTime()
    const keys = ['perpetual_order', 'perpetual_history', 'perpetual_positionHistory']
    return [
      holdHistory(yv.history, () => yv.updateTradeHistory(toastMsgShow)),
      ...keys.map((key) => holdRows(yv, key)),
      yv.holdTimer(),
    ]
  }
  return [yv.record.hold(), yv.order.hold(), yv.position.hold()]
}

/** Keeps the user's orders, positions and history up to date. Returns a function that stops it. */
export function holdTradeStreams(market: Market): Release {
  const releases = TRADE_DATA_STREAMS(market)
  return () => {
    for (const release of releases) release()
  }
}
