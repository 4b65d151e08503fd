import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Core } from '@/core/Core'
import { numberWithCommas, numRoundToStr } from '@/core/numbers/format'
import { type Figure, math } from '@/core/numbers/math'

const shown = (amount: Figure, digits: number) => numberWithCommas(numRoundToStr(amount, '0', digits))

const times = (amount: Figure, price: Figure) => new math(amount ?? 0).times(price ?? 0)

export type Balance = { coin?: string; equity?: number | string; equityPrecision?: number }

/** A balance as its card shows it: the amount in its coin, and what that is in the user's fiat currency. */
export function useBalanceTexts({ coin: given, equity = 0, equityPrecision = 0 }: Balance) {
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const { wallet } = Core.Launcher.user
  const coin = given ?? wallet?.crypto ?? 'USDT'
  const fiat = wallet?.fiat ?? 'USD'

  const record = wallet?.toCrypto.find(({ code }) => code === coin)
  const amount = coin === 'USDT' ? times(equity, record?.rate.USDT ?? 1) : equity
  // Without a coin of its own the amount counts in USDT, whatever the user values coins in.
  const price = getWalletFiatRateWithChippay(fiat, given ?? 'USDT')
  return {
    total: shown(amount, equityPrecision),
    inFiat: Number(price) ? `≈ $${shown(times(equity, price), 2)} ${fiat}` : '--',
  }
}
