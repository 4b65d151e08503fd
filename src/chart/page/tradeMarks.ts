import type { TradeData, TradeRecord } from '../protocol'
import type { Switches } from '../settings/features'

export type Level = { kind: 'order' | 'cost'; isBuy: boolean; price: number }
export type Fill = { isBuy: boolean; price: number; time: number }
export type TradeMarks = { levels: Level[]; fills: Fill[] }

const isBuyOf = ({ isBuy, buy, side }: TradeRecord) => Boolean(isBuy ?? buy ?? Number(side) === 1)
const timeOf = (time: TradeRecord['time']) => Number(time) || Date.parse(String(time).replace(' ', 'T'))

const orderLevel = (order: TradeRecord): Level => ({
  kind: 'order',
  isBuy: isBuyOf(order),
  price: Number(order.price) || Number(order.triggerPrice),
})

/** The average entry price of all positions on one side, weighted by size. */
function costLevel(positions: TradeRecord[], isBuy: boolean): Level {
  let [totalCost, size] = [0, 0]
  for (const position of positions.filter((candidate) => isBuyOf(candidate) === isBuy)) {
    const quantity = Number(position.amount ?? position.volume)
    totalCost += quantity * Number(position.avgCostPrice ?? position.opPrice)
    size += quantity
  }
  return { kind: 'cost', isBuy, price: totalCost / size }
}

function fillsOf(record: TradeRecord): Fill[] {
  const isBuy = isBuyOf(record)
  // A closed margin position is two trades: opened at `time`, closed at `tradeTime`.
  if (record.cpPrice !== undefined) {
    return [
      { isBuy, price: Number(record.opPrice), time: timeOf(record.time) },
      { isBuy: !isBuy, price: Number(record.cpPrice), time: timeOf(record.tradeTime) },
    ]
  }
  // A spot order that was cancelled unfilled is not a trade.
  if (record.dealPrice === undefined && !Number(record.opVolume)) return []
  return [
    {
      isBuy,
      price: Number(record.dealPrice ?? record.opPrice),
      time: timeOf(record.time || record.updateTime),
    },
  ]
}

/** What the switches let the chart show of the user's trading. */
export function tradeMarks({ order = [], position, history }: TradeData, switches: Switches): TradeMarks {
  const orders = switches.openOrders ? order.map(orderLevel) : []
  const costs = switches.averageCost ? [costLevel(position, true), costLevel(position, false)] : []
  const fills = switches.orderHistory ? history.flatMap(fillsOf) : []
  return {
    levels: [...orders, ...costs].filter(({ price }) => price > 0),
    fills: fills.filter(({ price, time }) => price > 0 && time > 0),
  }
}
