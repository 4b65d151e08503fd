import dayjs from 'dayjs'
import { displayName } from '@/core/language/displayName'
import * as is from '@/core/net/answers'
import { plainText } from '@/core/numbers/decimalText'
import { type Figure, math } from '@/core/numbers/math'
import { dateAdd, getTodayEndDate } from '@/core/time/dateHelpers'
import { lastDayOf } from '@/core/time/serverTime'
import type { Pairs } from './Item'

const figure = is.maybe(is.figure)

/** An order as the server keeps it. */
const spotOrder = is.record({
  id: is.id,
  /** The product code, and (of open orders) the pair's name. */
  commodity: is.text,
  commodityName: is.maybe(is.text),
  buy: is.flag,
  /** The coins spent and received. */
  srcCurrency: is.textOrEmpty,
  desCurrency: is.textOrEmpty,
  price: figure,
  /** Average price and amount of what is filled. */
  opPrice: figure,
  opVolume: figure,
  volume: figure,
  orVolume: figure,
  /** The order's value. */
  amount: figure,
  charge: figure,
  /** 1 is a market order. */
  type: is.numberOrZero,
  status: is.numberOrZero,
  createTime: is.or(is.time, 0),
  updateTime: is.maybe(is.time),
})
export type SpotOrder = is.Checked<typeof spotOrder>
export const ordersAnswer = is.record({ data: is.legible(is.list(spotOrder)), total: is.maybe(is.number) })

/** What the engine knows about its pairs: the socket code by product code, and their configurations. */
type PairTable = { codeMap: Record<string, string>; pairs: Pairs }
export type Prices = Record<string, { price: Figure }>
export type LastPrices = Record<string, Figure>

const windowDays = 90
const keyOf = ({ commodity }: SpotOrder) => commodity.toUpperCase()

/** The date range of the order request, today included. */
export function orderWindow() {
  const start = dayjs().subtract(windowDays - 1, 'day')
  const last = lastDayOf(getTodayEndDate())
  return {
    start: start.valueOf(),
    createTimeGe: `${dateAdd(last, 1 - windowDays)} 00:00:00`,
    createTimeLe: `${last} 23:59:59`,
  }
}

/** The last price of every pair that has an order, from the quote rows by socket code. */
export const lastPrices = (orders: readonly SpotOrder[], { pairs }: PairTable, rows: Prices): LastPrices =>
  Object.fromEntries(
    orders.map((order) => {
      const row = rows[pairs[keyOf(order)]?.config.contractCode ?? '']
      return [keyOf(order), plainText(row?.price) ?? 0]
    }),
  )

export const sum = (a: Figure, b: Figure) => new math(plainText(a) ?? 0).plus(plainText(b) ?? 0).toFixed()

/** The filled share in percent. */
export function filledShare(filled: Figure, whole: Figure) {
  const all = new math(plainText(whole) ?? 0)
  return all.isZero() ? 0 : new math(plainText(filled) ?? 0).div(all).times(100).toNumber()
}

/** The fields that open and past orders share. */
export const orderRow = (order: SpotOrder, { codeMap, pairs }: PairTable, prices: LastPrices) => ({
  id: order.id,
  commodity: order.commodity,
  buy: order.buy,
  srcCurrency: order.srcCurrency,
  desCurrency: order.desCurrency,
  type: order.type,
  status: order.status,
  createTime: order.createTime,
  code: codeMap[keyOf(order)],
  configName: keyOf(order) === 'USDT' ? 'USDT' : displayName(pairs[keyOf(order)]?.config.name),
  price: plainText(order.price),
  opPrice: plainText(order.opPrice),
  opVolume: plainText(order.opVolume),
  volume: plainText(order.volume),
  orVolume: plainText(order.orVolume),
  amount: plainText(order.amount),
  marketPrice: prices[keyOf(order)],
})
