/*
 * Builds the request functions for the user, common and earn areas. Each binds a path, a method
 * and the shape of the answer, and ends in `send`, which adds the caller's host and signal and
 * passes all to `Core.Req.connect`. `get` and `act` cover the plain cases. Calls that need a JSON
 * body, fields on a read or no fields on a change are written out.
 */
import { Core } from '../../Core'
import * as is from '../answers'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import type { ConnectOptions } from '../Req'
import { earnAsset, earnOrder, earnProduct, fundPage, interest, orderPage } from './earnAnswers'
import { alert, profitReport } from './userAnswers'

/** Another host for one request, and a signal that cancels it. */
export type CallOptions = [domain?: string, signal?: AbortSignal]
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

/**
 * A missing or empty `domain` spreads to nothing, so the client's own base address applies. To
 * pass a signal alone, give undefined as the domain.
 */
const send = <Answer>(options: ConnectOptions<Answer>, [domain, signal]: CallOptions) =>
  Core.Req.connect({ ...options, ...(domain && { domain }), ...(signal && { signal }) })

/** A request without fields. */
const get =
  <Answer>(url: string, answer: is.Shape<Answer>) =>
  (...options: CallOptions) =>
    send({ type: 'GET', url, answer }, options)

/** A request that changes something. */
const act =
  <Given extends Fields>(url: string) =>
  (data: Given, ...options: CallOptions) =>
    send({ type: 'POST', url, data, answer: is.reply }, options)

const { user, common, earn } = apiPaths

/**
 * The changes made by `act` set no body flag, so `Req` puts their fields in the address although
 * they are POSTs. A `password` field would switch them to a form body.
 */
export const userApi = {
  alert: {
    fetchList: get(user.alertList, is.record({ list: is.list(alert) })),
    addItem: act<NewAlert>(user.alertAdd),
    updateItem: act<{ id: Id; isOpen: boolean }>(user.alertUpdate),
    deleteItem: act<{ id: Id }>(user.alertDelete),
    deleteType: act<{ type: string }>(user.alertDeleteType),
    // Not built with `act`, whose first argument is the data: here the first argument is already
    // the domain.
    deleteAll: (...options: CallOptions) =>
      send({ type: 'POST', url: user.alertDeleteAll, answer: is.reply }, options),
  },
  dailyProfit: {
    // `payload` sends the query as a JSON body.
    fetchDayilyProfit: (data: ProfitQuery, ...options: CallOptions) =>
      send(
        { type: 'POST', url: user.dailyProfit, data, payload: true, answer: is.data(profitReport) },
        options,
      ),
  },
  earn: {
    earnAssetTransferIn: act<EarnTransfer>(user.earnAssetTransferIn),
    earnAssetTransferOut: act<EarnTransfer>(user.earnAssetTransferOut),
    fetchAssetList: get(user.earnAssetList, is.data(is.rows(earnAsset))),
  },
}

/**
 * A row without a readable price and amount is dropped, and a side that is no list becomes
 * undefined. Figures stay as sent, so "0.10" keeps its last zero.
 */
const levels = is.maybe(is.rows(is.record({ price: is.figure, amount: is.figure })))
/**
 * An unreadable book gives `data: undefined` and not a failed request, so callers must allow for
 * it.
 */
const depth = is.record({ data: is.maybe(is.record({ v: is.maybe(is.number), bids: levels, asks: levels })) })

export const commonApi = {
  /** The whole order book of a product, from a quote host. */
  fetchDepth: (businessType: string, size: number, ...options: CallOptions) =>
    send(
      { url: common.depthV2, data: { businessType, dType: 0, size, _: Date.now() }, answer: depth },
      options,
    ),
}

/**
 * The current orders need a `list`: without one the request fails, while a missing `productList`
 * passes as undefined.
 */
export const earnApi = {
  fetchProductViewList: get(
    earn.product.viewList,
    is.record({ productList: is.maybe(is.rows(earnProduct)) }),
  ),
  purchaseEarnProduct: act<{ productId: Id; amount?: Amount }>(earn.product.purchase),
  fetchOrderCurrentList: get(earn.order.currentList, is.record({ list: is.rows(earnOrder) })),
  // If no row of a non-empty page can be read, `data` is undefined and not an empty list.
  fetchOrderHistoryPage: (data: EarnOrderQuery, ...options: CallOptions) =>
    send({ type: 'GET', url: earn.order.historyPage, data, answer: orderPage }, options),
  redeemOrder: act<{ orderId: Id }>(earn.order.redeem),
  fetchInterest: get(earn.interest, is.data(interest)),
  // Unlike in the order history, a page of nothing but unreadable rows comes out as an empty list.
  fetchFundDetailPage: (data: EarnFundQuery, ...options: CallOptions) =>
    send({ type: 'POST', url: earn.fundDetailPage, data, answer: fundPage }, options),
}
