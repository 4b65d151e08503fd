import { useBalanceTexts } from '@/components/balance/useBalanceTexts'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { coinDigits } from '@/core/trading/coinDigits'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { isAwaited } from '../isAwaited'
import {
  postionListToRiseFallUnrealizedProfitAndLoss,
  postionListToRiseFallUnrealizedProfitAndLossRatio,
} from './unrealized'

/** The figures of the user's own margin account. Call it from an observer. */
export function useBalanceInfo() {
  const { wallet, user } = Core.Launcher.user
  const positions = Core.Launcher.cfd.position.list
  const digits = coinDigits('USDT')
  const plain = { digits, commas: false, missing: 0 } as const

  const totals = wallet?.getContractTotalSeparately()
  const equity = figure(typeof totals === 'object' ? totals.contractTotal : 0, plain)
  const { total, inFiat } = useBalanceTexts({ equity, equityPrecision: digits })
  const hasCross = positions.some(({ marginType }) => Number(marginType) === TRADE_TYPE_CROSS)

  const isLoading = isAwaited(user?.contractMoney !== undefined)
  const money = { digits, prefix: '$', missing: isLoading ? '--' : 0 } as const

  return {
    isLoading,
    total,
    subTotal: inFiat,
    walletBalance: figure(user?.contractMoney, money),
    contractLucky: figure(user?.contractLucky, { ...money, commas: false }),
    /** In percent; nothing without a cross position. */
    marginRatio: hasCross ? wallet?.getLiveMarginRatio() : undefined,
    riseFallUnrealizedProfitAndLoss: postionListToRiseFallUnrealizedProfitAndLoss(positions),
    riseFallUnrealizedProfitAndLossRatio: postionListToRiseFallUnrealizedProfitAndLossRatio(positions),
  }
}
