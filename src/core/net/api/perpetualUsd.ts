import { Core } from '../../Core'
import { PERPETURL } from '../../PERPETURL'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import { checkPage, historyWindow } from './history'

const paths = apiPaths.perpetual.usd
const source = PERPETURL.SOURCE_TYPES.APP
const opType = PERPETURL.CONDITION_ORDER_TYPES.FULL

const get = (url: string, data: Fields = {}, animate = false) =>
  Core.Req.connect({ url, data: { ...data, _: Date.now() }, animate })

const json = (type: 'POST' | 'DELETE', url: string, data: Fields | Fields[], animate = false) =>
  Core.Req.connect({ url, type, data: data as Fields, payload: true, animate })

type History = { page: number; size?: number; nearDay?: number; symbol?: string; type?: number | string }

/** Trades and orders of the last days; a symbol or type of nothing asks for all. */
async function dated(url: string, { page, size = 10, nearDay = 90, symbol, type }: History) {
  const { startTime, endTime } = await historyWindow(page, nearDay)
  const chosen = { ...(symbol ? { symbol } : {}), ...(type ? { type } : {}) }
  return get(url, { page, size, beginDate: startTime, endDate: endTime, ...chosen })
}

/** The USDT-margined account: its orders, positions, settings and histories. */
export const perpetualUsd = {
  dropOrder: (fields: Fields) => json('DELETE', paths.order, { ...fields, source, _: Date.now() }),
  dropOrderAll: () => json('DELETE', paths.orderAll, { source, _: Date.now() }),
  dropPosition: (fields: Fields) =>
    json('POST', paths.position, { ...fields, source, future: 0, _: Date.now() }, true),
  dropPositionAll: () => json('POST', paths.positionAll, { source, _: Date.now() }),
  fetchCalcLiquidationPrice: ({
    symbol,
    positionId,
    changeMargin,
  }: {
    symbol?: string
    positionId?: string | number
    changeMargin?: unknown
  } = {}) => get(paths.calcLiquidationPrice, { symbol, positionId, changeMargin }),
  fetchLeverage: (symbol: string) => get(paths.findLeverage + symbol),
  fetchLeverageAll: () => get(paths.findLeverageAll),
  fetchOrderHistories: (options: History) => dated(paths.orderHistories, options),
  fetchOrders: () => get(paths.listAll),
  fetchPosition: () => get(paths.position),
  fetchPositionType: (contractType: number = PERPETURL.CONTRACT_TYPES.USD) =>
    get(paths.positionType, { contractType }),
  fetchSumFund: (suffix: string) => get(paths.sumFund + suffix),
  fetchSumFunds: () => get(paths.sumFunds),
  fetchTradeHistories: (options: History) => dated(paths.tradeHistories, options),
  async fetchTradePositionHistories({ symbol, size = 10, page }: Omit<History, 'nearDay' | 'type'>) {
    await checkPage(page)
    return Core.Req.connect({
      url: paths.positionHistory,
      data: { ...(symbol ? { symbol } : {}), page, size },
    })
  },
  async fetchTransaction({
    page,
    size = 20,
    nearDay = 90,
    currency,
    type,
  }: Omit<History, 'symbol'> & { currency?: string }) {
    const { startTime, endTime } = await historyWindow(page, nearDay)
    return get(paths.transaction, { page, size, startTime, endTime, currency, type }, true)
  },
  pushConditionBatchOrder: (orders: Fields[]) =>
    json(
      'POST',
      paths.conditionBatchOrder,
      orders.map((order) => ({ ...order, source, opType })),
    ),
  pushLeverage: (symbol: string, userLeverage: number | string) =>
    get(paths.updateLeverage + symbol, { symbol, userLeverage }),
  pushMarginType: (symbol: string, type: number) => get(paths.updateMarginType, { symbol, type }, true),
  pushOrder: (fields: Fields) =>
    json('POST', paths.order, { ...fields, source, future: 0, _: Date.now() }, true),
  pushPositionMargin: ({
    symbol,
    positionId,
    type,
    amount,
  }: {
    symbol?: string
    positionId?: string | number
    type?: number
    amount?: unknown
  }) => get(paths.adjustPositionMargin, { symbol, positionId, type, amount }),
  pushPositionType: (type: number) => get(paths.updatePositionType, { type }),
  pushUnitModel: (unitModel: number) => get(paths.updateUnitModel, { unitModel }),
  updateConditionOrder: (fields: Fields) =>
    json('POST', paths.updateConditionOrder, { ...fields, source, opType }),
}
