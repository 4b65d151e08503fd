import { type TradeData, type TradeRecord, tradeFields } from '../protocol'
import type { Market } from './ChartSource'

export const TRADE_HISTORY_WINDOW = 7_776_000_000
const maxOrders = 5

type Row = TradeRecord & { code?: string; symbol?: string }
type Lists = Record<keyof TradeData, readonly Row[]>

function TRADE_DATA_SOURCES({ type, yv }: Market, isOwn: (row: Row) => boolean): Lists {
  if (type === 'spot') return { order: yv.order.data, position: [], history: yv.history.data }
  if (type === 'perpetual') {
    // Not `position.data`: it changes with every price of any contract.
    const position = yv.position.rawData.filter(isOwn).map((record) => yv.position.parseData(record))
    return { order: yv.order.data, position, history: yv.history.data }
  }
  return { order: yv.order.list, position: yv.position.list, history: yv.record.list }
}

/** Only what the page reads: an engine's record holds its product's whole configuration, and changes at each tick. */
const slim = (row: Row, fields: readonly (keyof TradeRecord)[] = tradeFields): TradeRecord =>
  Object.fromEntries(fields.map((field) => [field, row[field]]))

/** A position's `price` is the market price. */
const positionFields = tradeFields.filter((field) => field !== 'price')

const isRecent = ({ time, updateTime }: Row) => {
  const when = time || updateTime
  return Date.now() - (Number(when) || Date.parse(String(when))) < TRADE_HISTORY_WINDOW
}

/** The user's orders, positions and recent trades in one product. */
export function tradeDataOf(market: Market, code: string): TradeData {
  if (market.type === 'binary') return { position: [], history: [] }
  const isOwn = (row: Row) => row.code === code || row.symbol === code
  const { order, position, history } = TRADE_DATA_SOURCES(market, isOwn)
  return {
    order: order
      .filter(isOwn)
      .slice(0, maxOrders)
      .map((row) => slim(row)),
    position: position.filter(isOwn).map((row) => slim(row, positionFields)),
    history: history.filter((row) => isOwn(row) && isRecent(row)).map((row) => slim(row)),
  }
}
