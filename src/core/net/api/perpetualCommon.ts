import { Core } from '../../Core'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'

const paths = apiPaths.perpetual
const get = (url: string, data: Fields = {}, animate = false) =>
  Core.Req.connect({ url, data: { ...data, _: Date.now() }, animate })

/** Contracts, their figures and risk tiers, and the futures agreement. */
export const perpetualCommon = {
  fetchAgreement: () => get(paths.getAgreement),
  fetchCommonInfo: (symbol: string) => get(`${paths.commonInfo}/${symbol}`),
  fetchCommonInfos: () => get(paths.commonInfo),
  fetchList: () => get(paths.list),
  fetchListAll: () => get(paths.listAll),
  fetchProductDetail: (symbol: string) => get(paths.contractDetail + symbol),
  fetchRiskDetail: (symbol: string, leverage: number | string) =>
    get(paths.riskDetail + symbol, { leverage }),
  fetchRiskList: (symbol: string) => get(paths.riskList + symbol),
  pushAgreement: () => get(paths.agreement),
  pushWalletTrans: (fields: Fields) => get(paths.walletTrans, fields, true),
}
