import { Core } from '../../Core'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import type { ConnectOptions } from '../Req'

type Aim = [domain?: string, signal?: AbortSignal]

const send = (options: ConnectOptions, [domain, signal]: Aim) =>
  Core.Req.connect({ ...options, ...(domain && { domain }), ...(signal && { signal }) })

/** A request without fields, and one that takes the caller's. */
const plain =
  (type: 'GET' | 'POST', url: string) =>
  (...aim: Aim) =>
    send({ type, url }, aim)
const withFields =
  (type: 'GET' | 'POST', url: string, options: Partial<ConnectOptions> = {}) =>
  (data: Fields, ...aim: Aim) =>
    send({ type, url, data, ...options }, aim)

const { user, common, earn } = apiPaths

export const userApi = {
  alert: {
    fetchList: plain('GET', user.alertList),
    addItem: withFields('POST', user.alertAdd),
    updateItem: withFields('POST', user.alertUpdate),
    deleteItem: withFields('POST', user.alertDelete),
    deleteType: withFields('POST', user.alertDeleteType),
    deleteAll: plain('POST', user.alertDeleteAll),
  },
  dailyProfit: { fetchDayilyProfit: withFields('POST', user.dailyProfit, { payload: true }) },
  earn: {
    earnAssetTransferIn: withFields('POST', user.earnAssetTransferIn),
    earnAssetTransferOut: withFields('POST', user.earnAssetTransferOut),
    fetchAssetList: plain('GET', user.earnAssetList),
  },
}

export const commonApi = {
  /** The whole order book of a product, from a quote host. */
  fetchDepth: (businessType: string, size: number, ...aim: Aim) =>
    send({ url: common.depthV2, data: { businessType, dType: 0, size, _: Date.now() } }, aim),
}

export const earnApi = {
  fetchProductViewList: plain('GET', earn.product.viewList),
  purchaseEarnProduct: withFields('POST', earn.product.purchase),
  fetchOrderCurrentList: plain('GET', earn.order.currentList),
  fetchOrderHistoryPage: withFields('GET', earn.order.historyPage),
  redeemOrder: withFields('POST', earn.order.redeem),
  fetchInterest: plain('GET', earn.interest),
  fetchFundDetailPage: withFields('POST', earn.fundDetailPage),
}
