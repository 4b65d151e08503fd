/*
 * Turns a wallet coin into the texts and handlers of its row. Missing names fall back to the
 * coin's code, and the amount is formatted to the coin's own scale. The wallet's fiat currency is
 * read during the render, so the caller must be an observer to follow a change.
 */
import type { Currency } from '@/account/wallet/Currency'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { useSpotRow } from '../useSpotRow'

const fiatSigns: Record<string, string> = { USD: '$', CNY: '¥' }

export function useItem(item: Currency) {
  const { id, code, name, fullName, money, scale = 0, isUser } = item
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const fiat = Core.Launcher.user.wallet?.fiat ?? ''
  const fiatValue = decimalOf(money).times(decimalOf(getWalletFiatRateWithChippay(fiat, code)))
  // USDT is left out, so its row has no pair to open.
  const pair = isUser && code !== 'USDT' ? Spot.findCode(code) : undefined
  return {
    ...useSpotRow(item, String(id ?? code), pair),
    name: name || code,
    fullName: fullName || code,
    amount: figure(money, { digits: scale, missing: 0 }),
    fiatAmount: `${fiatSigns[fiat] ?? ''} ${figure(fiatValue, { digits: 2 })}`,
    handleDetail: () => navigator.navigate('currencyPage', { coin: code }),
  }
}
