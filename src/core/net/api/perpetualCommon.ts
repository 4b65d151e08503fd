import { Core } from '../../Core'
import * as is from '../answers'
import { apiPaths } from '../apiPaths'
import type { Fields } from '../encoding'
import { contractDetail, funding, listedContract, riskTier, riskTiers } from './perpetualAnswers'
import type { WalletTransfer } from './perpetualRequests'

const paths = apiPaths.perpetual
const get = <Answer>(url: string, answer: is.Shape<Answer>, data: Fields = {}, animate = false) =>
  Core.Req.connect({ url, data: { ...data, _: Date.now() }, animate, answer })

// The contracts are loaded once a start. A missing or empty list is therefore a failed load, which is repeated.
const contractList = is.record({ contractItemVOs: is.filled(is.rows(listedContract)) })
const details = is.filled(is.rows(is.where(contractDetail, ({ symbol }) => !!symbol)))

/** Contracts, their figures and risk tiers, and the futures agreement. */
export const perpetualCommon = {
  fetchAgreement: () => get(paths.getAgreement, is.data(is.flag)),
  fetchCommonInfo: (symbol: string) => get(`${paths.commonInfo}/${symbol}`, is.data(funding)),
  fetchCommonInfos: () => get(paths.commonInfo, is.data(is.list(funding))),
  fetchList: () => get(paths.list, is.data(contractList)),
  fetchListAll: () => get(paths.listAll, is.data(details)),
  fetchProductDetail: (symbol: string) => get(paths.contractDetail + symbol, is.data(contractDetail)),
  fetchRiskDetail: (symbol: string, leverage: number | string) =>
    get(paths.riskDetail + symbol, is.data(riskTier), { leverage }),
  fetchRiskList: (symbol: string) => get(paths.riskList + symbol, is.data(riskTiers)),
  pushAgreement: () => get(paths.agreement, is.reply),
  pushWalletTrans: (transfer: WalletTransfer) => get(paths.walletTrans, is.reply, transfer, true),
}
