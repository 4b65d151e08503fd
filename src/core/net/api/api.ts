import { commonApi, earnApi, userApi } from './areas'
import { perpetualCommon } from './perpetualCommon'
import { perpetualUsd } from './perpetualUsd'

/** Ready-made requests by area. Each resolves and rejects like the REST client. */
export const api = {
  perpetual: { common: perpetualCommon, usd: perpetualUsd, crypto: {} },
  user: userApi,
  common: commonApi,
  earn: earnApi,
}
