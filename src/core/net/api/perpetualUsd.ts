import { PERPETURL } from '@/core/trading/PERPETURL'
import { Core } from '../../Core'
import * as is from '../answers'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import { checkPage, historyWindow } from './history'
import {
  assets,
  closedPosition,
  order,
  pageOf,
  position,
  setting,
  trade,
  transaction,
} from './perpetualAnswers'
import type {
  Cancellation,
  CloseOrder,
  MarginChange,
  NewOrder,
  PositionTrigger,
  TriggerChange,
} from './perpetualRequests'

const paths = apiPaths.perpetual.usd
const source = PERPETURL.SOURCE_TYPES.APP
const opType = PERPETURL.CONDITION_ORDER_TYPES.FULL

const get = <Answer>(url: string, answer: is.Shape<Answer>, data: Fields = {}, animate = false) =>
  Core.Req.connect({ url, data: { ...data, _: Date.now() }, animate, answer })

/** Under the overlay, an order waits as long for its answer as the other products' orders do. */
const json = (type: 'POST' | 'DELETE', url: string, data: Fields | Fields[], animate = false) =>
  Core.Req.connect({
    url,
    type,
    data,
    payload: true,
    animate,
    timeout: animate ? 30 : undefined,
    answer: is.reply,
  })

type History = { page: number; size?: number; nearDay?: number; symbol?: string; type?: number | string }

/** Trades and orders of the last days. An empty symbol or type means all. */
async function dated<Row>(
  url: string,
  row: is.Shape<Row>,
  { page, size = 10, nearDay = 90, symbol, type }: History,
) {
  const { startTime, endTime } = await historyWindow(page, nearDay)
  const chosen = { ...(symbol ? { symbol } : {}), ...(type ? { type } : {}) }
  return get(url, pageOf(row), { page, size, beginDate: startTime, endDate: endTime, ...chosen })
}

/** The USDT-margined account: its orders, positions, settings and histories. */
export const perpetualUsd = {
  dropOrder: (fields: Cancellation) => json('DELETE', paths.order, { ...fields, source, _: Date.now() }),
  dropOrderAll: () => json('DELETE', paths.orderAll, { source, _: Date.now() }),
  dropPosition: (fields: CloseOrder) =>
    json('POST', paths.position, { ...fields, source, future: 0, _: Date.now() }, true),
  dropPositionAll: () => json('POST', paths.positionAll, { source, _: Date.now() }),
  fetchCalcLiquidationPrice: ({
    symbol,
    positionId,
    changeMargin,
  }: {
    symbol?: string
    positionId?: string | number
    changeMargin?: number | string | null
  } = {}) =>
    get(paths.calcLiquidationPrice, is.record({ data: is.maybe(is.figure) }), {
      symbol,
      positionId,
      changeMargin,
    }),
  fetchLeverage: (symbol: string) => get(paths.findLeverage + symbol, is.data(setting)),
  fetchLeverageAll: () =>
    get(paths.findLeverageAll, is.data(is.legible(is.list(is.where(setting, ({ symbol }) => !!symbol))))),
  fetchOrderHistories: (options: History) => dated(paths.orderHistories, order, options),
  fetchOrders: () => get(paths.listAll, is.data(is.legible(is.list(order)))),
  fetchPosition: () => get(paths.position, is.data(is.legible(is.list(position)))),
  fetchPositionType: (contractType: number = PERPETURL.CONTRACT_TYPES.USD) =>
    get(paths.positionType, is.anything, { contractType }),
  fetchSumFund: (suffix: string) => get(paths.sumFund + suffix, is.anything),
  fetchSumFunds: () => get(paths.sumFunds, is.data(is.orEmpty(assets))),
  fetchTradeHistories: (options: History) => dated(paths.tradeHistories, trade, options),
  async fetchTradePositionHistories({ symbol, size = 10, page }: Omit<History, 'nearDay' | 'type'>) {
    await checkPage(page)
    return Core.Req.connect({
      url: paths.positionHistory,
      data: { ...(symbol ? { symbol } : {}), page, size },
      answer: pageOf(closedPosition),
    })
  },
  async fetchTransaction({
    page,
    size = 20,
    nearDay = 90,
    currency,
    type,
    isQuiet = false,
  }: Omit<History, 'symbol'> & { currency?: string; isQuiet?: boolean }) {
    const { startTime, endTime } = await historyWindow(page, nearDay)
    return get(
      paths.transaction,
      pageOf(transaction),
      { page, size, startTime, endTime, currency, type },
      !isQuiet,
    )
  },
  pushConditionBatchOrder: (orders: PositionTrigger[]) =>
    json(
      'POST',
      paths.conditionBatchOrder,
      orders.map((trigger) => ({ ...trigger, source, opType })),
    ),
  pushLeverage: (symbol: string, userLeverage: number | string) =>
    get(paths.updateLeverage + symbol, is.reply, { symbol, userLeverage }),
  pushMarginType: (symbol: string, type: number) =>
    get(paths.updateMarginType, is.reply, { symbol, type }, true),
  pushOrder: (fields: NewOrder) =>
    json('POST', paths.order, { ...fields, source, future: 0, _: Date.now() }, true),
  pushPositionMargin: ({ symbol, positionId, type, amount }: MarginChange) =>
    get(paths.adjustPositionMargin, is.reply, { symbol, positionId, type, amount }),
  pushPositionType: (type: number) => get(paths.updatePositionType, is.reply, { type }),
  pushUnitModel: (unitModel: number) => get(paths.updateUnitModel, is.reply, { unitModel }),
  updateConditionOrder: (fields: TriggerChange) =>
    json('POST', paths.updateConditionOrder, { ...fields, source, opType }),
}
