/*
 * Works out the earn account's total in USDT from wallet and account, and derives the fiat line
 * and the last day's share from it. Until both balances and rates are known the total stays
 * undefined.
 */
import { isAwaited } from '@/account/session/isAwaited'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { coinDigits } from '@/core/trading/coinDigits'
import { lastDayFigures } from './lastDayFigures'
import { totalInUsdt } from './totalInUsdt'

/** The figures above the holdings, ready to show. */
export function useEarnBalance() {
  const { earn, wallet } = Core.Launcher.user
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const crypto = wallet?.crypto || 'USDT'
  const fiat = wallet?.fiat || 'USD'
  const rates = wallet?.toCrypto.find(({ code }) => code === crypto)?.rate
  const areRatesKnown = !!wallet?.obtainedRate.has(crypto)
  // The rates must be known first, because totalInUsdt counts a missing one as 1: 10 units of a
  // coin would pass for 10 of the valuation coin.
  const total =
    earn?.balances.isKnown && areRatesKnown ? totalInUsdt(earn.userEarnAssetList, crypto, rates) : undefined
  const fiatRate = getWalletFiatRateWithChippay(fiat)

  // The main line gets undefined for a zero total, just as for an unknown one.
  return {
    isTotalAwaited: isAwaited(!!earn?.balances.isKnown),
    isInterestAwaited: isAwaited(!!earn?.earnings.isKnown),
    totalBalanceText: figure(total?.isZero() ? undefined : total, { digits: coinDigits('USDT') }),
    totalBalanceSubText: figure(fiatRate ? total?.times(fiatRate) : undefined, {
      digits: 2,
      prefix: '≈ $',
      suffix: ` ${fiat}`,
    }),
    thirtyDaysText: figure(earn?.thirtyDaysInterest || undefined, { prefix: '$', commas: false }),
    lastDay: lastDayFigures(earn?.lastDayInterest, total),
  }
}
