/*
 * Gathers the margin account's figures from the wallet, the user and the position list into one
 * object for a screen. The groups wait separately: loading depends on the wallet's totals, both
 * profit texts on whether the profit is known.
 */
import { isAwaited } from '@/account/session/isAwaited'
import { useBalanceTexts } from '@/components/balance/useBalanceTexts'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { coinDigits } from '@/core/trading/coinDigits'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import {
  noRiseFall,
  postionListToRiseFallUnrealizedProfitAndLoss,
  postionListToRiseFallUnrealizedProfitAndLossRatio,
} from './unrealized'

/** The figures of the user's own margin account. Call it from an observer. */
export function useBalanceInfo() {
  const { wallet, user } = Core.Launcher.user
  const { list: positions, isProfitKnown } = Core.Launcher.cfd.position
  const digits = coinDigits('USDT')

  const totals = wallet?.getContractTotalSeparately()
  // A missing total goes on as 0. The loading flag below is worked out from the totals themselves,
  // so it doesn't mistake this 0 for a figure.
  const equity = figure(totals?.contractTotal, { digits, commas: false, missing: 0 })
  const { total, inFiat } = useBalanceTexts({ equity, equityPrecision: digits })

  const money = { digits, prefix: '$', missing: isAwaited(false) ? '--' : 0 } as const
  const isProfitAwaited = isAwaited(isProfitKnown)
  // The conversion lets a margin type that arrives as a numeric string match too.
  const hasCross = positions.some(({ marginType }) => Number(marginType) === TRADE_TYPE_CROSS)

  return {
    isLoading: isAwaited(totals !== undefined),
    total,
    subTotal: inFiat,
    walletBalance: figure(user?.contractMoney, money),
    contractLucky: figure(user?.contractLucky, { ...money, commas: false }),
    /** In percent; nothing without a cross position. */
    marginRatio: hasCross ? wallet?.getLiveMarginRatio() : undefined,
    riseFallUnrealizedProfitAndLoss: isProfitAwaited
      ? noRiseFall
      : postionListToRiseFallUnrealizedProfitAndLoss(positions),
    riseFallUnrealizedProfitAndLossRatio: isProfitAwaited
      ? noRiseFall
      : postionListToRiseFallUnrealizedProfitAndLossRatio(positions),
  }
}
