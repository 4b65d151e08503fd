import { commonApi, earnApi, userApi } from './areas'
import { perpetualCommon } from './perpetualCommon'
import { perpetualUsd } from './perpetualUsd'

/** Ready-made requests by area. Each answers and fails as the REST client does. */
export const api = {
  perpetual: { common: perpetualCommon, usd: perpetualUsd, crypto: {} },
  user: userApi,
  common: commonApi,
  earn: earnApi,
}
