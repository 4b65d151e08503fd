import { Core } from '../../Core'
import * as is from '../answers'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import type { ConnectOptions } from '../Req'
import { earnAsset, earnOrder, earnProduct, fundPage, interest, orderPage } from './earnAnswers'
import { alert, profitReport } from './userAnswers'

export type Aim = [domain?: string, signal?: AbortSignal]
type Id = number | string
type Amount = number | string

export type NewAlert = {
  isOpen: boolean
  model: number
  type: string
  rate: string
  price: Amount
  symbol: string
}
type EarnTransfer = { currency: string; money: Amount }
/** Times are texts such as "2026-05-01 00:00:00". */
export type EarnOrderQuery = {
  pageNum: number
  pageSize: number
  type: number
  statusList: string | readonly number[]
  currency?: string
  purchasedTimeGe?: string
  purchasedTimeLe?: string
}
export type EarnFundQuery = { type: string; page: number; rows: number; timeGe?: string; timeLe?: string }
type ProfitQuery = { startDate: string; endDate: string; page: number; rows: number }

const send = <Answer>(options: ConnectOptions<Answer>, [domain, signal]: Aim) =>
  Core.Req.connect({ ...options, ...(domain && { domain }), ...(signal && { signal }) })

/** A request without fields. */
const get =
  <Answer>(url: string, answer: is.Shape<Answer>) =>
  (...aim: Aim) =>
    send({ type: 'GET', url, answer }, aim)

/** A request that changes something. */
const act =
  <Given extends Fields>(url: string) =>
  (data: Given, ...aim: Aim) =>
    send({ type: 'POST', url, data, answer: is.reply }, aim)

const { user, common, earn } = apiPaths

export const userApi = {
  alert: {
    fetchList: get(user.alertList, is.record({ list: is.list(alert) })),
    addItem: act<NewAlert>(user.alertAdd),
    updateItem: act<{ id: Id; isOpen: boolean }>(user.alertUpdate),
    deleteItem: act<{ id: Id }>(user.alertDelete),
    deleteType: act<{ type: string }>(user.alertDeleteType),
    deleteAll: (...aim: Aim) => send({ type: 'POST', url: user.alertDeleteAll, answer: is.reply }, aim),
  },
  dailyProfit: {
    fetchDayilyProfit: (data: ProfitQuery, ...aim: Aim) =>
      send({ type: 'POST', url: user.dailyProfit, data, payload: true, answer: is.data(profitReport) }, aim),
  },
  earn: {
    earnAssetTransferIn: act<EarnTransfer>(user.earnAssetTransferIn),
    earnAssetTransferOut: act<EarnTransfer>(user.earnAssetTransferOut),
    fetchAssetList: get(user.earnAssetList, is.data(is.rows(earnAsset))),
  },
}

const levels = is.maybe(is.rows(is.record({ price: is.figure, amount: is.figure })))
const depth = is.record({ data: is.maybe(is.record({ v: is.maybe(is.number), bids: levels, asks: levels })) })

export const commonApi = {
  /** The whole order book of a product, from a quote host. */
  fetchDepth: (businessType: string, size: number, ...aim: Aim) =>
    send({ url: common.depthV2, data: { businessType, dType: 0, size, _: Date.now() }, answer: depth }, aim),
}

export const earnApi = {
  fetchProductViewList: get(
    earn.product.viewList,
    is.record({ productList: is.maybe(is.rows(earnProduct)) }),
  ),
  purchaseEarnProduct: act<{ productId: Id; amount?: Amount }>(earn.product.purchase),
  fetchOrderCurrentList: get(earn.order.currentList, is.record({ list: is.rows(earnOrder) })),
  fetchOrderHistoryPage: (data: EarnOrderQuery, ...aim: Aim) =>
    send({ type: 'GET', url: earn.order.historyPage, data, answer: orderPage }, aim),
  redeemOrder: act<{ orderId: Id }>(earn.order.redeem),
  fetchInterest: get(earn.interest, is.data(interest)),
  fetchFundDetailPage: (data: EarnFundQuery, ...aim: Aim) =>
    send({ type: 'POST', url: earn.fundDetailPage, data, answer: fundPage }, aim),
}
