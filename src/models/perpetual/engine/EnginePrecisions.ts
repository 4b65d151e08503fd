/*
 * Ties each precision name to a function that returns a number of decimals, and EngineState
 * extends what withGetters makes of this table and Contract.
 */
import { Contract } from '@/core/engine/Contract'
import { coinDigits } from '@/core/trading/coinDigits'
import { withGetters } from '../withGetters'

/**
 * A function and not a number, so that the digits of USDT are looked up at each call and not once
 * at import.
 */
const inUsdt = () => coinDigits('USDT')
const whole = () => 0

/** How many decimals the account's figures have, by the places that show them. */
export const EnginePrecisions = withGetters(Contract, {
  precisionBaseSysPriceCoinPrecision: inUsdt,
  precisionCommonAvailableBalance: inUsdt,
  precisionListFooterTotal: inUsdt,
  precisionListFooterMarginRatio: inUsdt,
  precisionListFooterMargin: inUsdt,
  precisionListFooterProfitLoss: inUsdt,
  precisionAssetsSumTotal: inUsdt,
  precisionAssetsSumAvailableBalance: inUsdt,
  precisionAssetsSumIsolate: inUsdt,
  precisionAssetsSumCross: inUsdt,
  precisionAssetsBarChart: inUsdt,
  precisionAssetsHistory: inUsdt,
  precisionAssetsPositionHistory: inUsdt,
  precisionAssetsTotal: whole,
  precisionAssetsMargin: whole,
  precisionAssetsProfitLoss: whole,
  precisionAssetsMarginRatio: () => 2,
})
