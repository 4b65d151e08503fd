import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { type Figure, math } from '@/core/numbers/math'

const shown = (amount: Figure, digits: number) => figure(amount, { digits, missing: 0 })

const times = (amount: Figure, price: Figure) => new math(amount ?? 0).times(price ?? 0)

export type Balance = { coin?: string; equity?: number | string; equityPrecision?: number }

/** The texts of a balance card: the amount in its coin, and its value in the user's fiat currency. */
export function useBalanceTexts({ coin: given, equity = 0, equityPrecision = 0 }: Balance) {
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const { wallet } = Core.Launcher.user
  const coin = given ?? wallet?.crypto ?? 'USDT'
  const fiat = wallet?.fiat ?? 'USD'

  const record = wallet?.toCrypto.find(({ code }) => code === coin)
  const amount = coin === 'USDT' ? times(equity, record?.rate.USDT ?? 1) : equity
  // Without a coin the amount is in USDT, regardless of the user's valuation coin.
  const price = getWalletFiatRateWithChippay(fiat, given ?? 'USDT')
  return {
    total: shown(amount, equityPrecision),
    inFiat: Number(price) ? `≈ $${shown(times(equity, price), 2)} ${fiat}` : '--',
  }
}
