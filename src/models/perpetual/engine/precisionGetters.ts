/*
 * Answers how many decimals a figure gets, looked up by the name of its place. The entries are
 * functions, so that the digits of USDT are asked for at each call and not once at import.
 */
import { coinDigits } from '@/core/trading/coinDigits'

const inUsdt = () => coinDigits('USDT')
const whole = () => 0

/** How many decimals the account's figures have, in each place that shows them. */
export const precisionGetters = {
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
  // Fixed at two decimals, whatever the digits of USDT are.
  precisionAssetsMarginRatio: () => 2,
}
