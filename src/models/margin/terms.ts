import { TRADE_TYPE_ISOLATION, TRADE_TYPE_SIMULATION } from '@/core/trading/tradeTypes'
import { account } from './account'

/** Whose money an engine trades. */
export type Terms = {
  isSimulated: boolean
  /** What the requests for lists, closings and triggers carry, whatever the margin type of a position. */
  tradeType: number
  /** The free money that stands behind cross positions. */
  money(): number
}

export const ownMoney: Terms = {
  isSimulated: false,
  tradeType: TRADE_TYPE_ISOLATION,
  money: () => account.contractMoney,
}

export const simulatedMoney: Terms = {
  isSimulated: true,
  tradeType: TRADE_TYPE_SIMULATION,
  money: () => account.money,
}
