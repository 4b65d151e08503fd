import { TRADE_TYPE_ISOLATION, TRADE_TYPE_SIMULATION } from '@/core/trading/tradeTypes'
import { account } from './account'

/** What differs between the engines for real and for simulated money. */
export type Terms = {
  isSimulated: boolean
  /** The `tradeType` sent in list, close and trigger requests, whatever a position's margin type. */
  tradeType: number
  /** The free balance that backs cross positions; undefined while unknown. */
  money(): number | undefined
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
