import { useCallback } from 'react'
import type { Launcher } from '@/core/app/Launcher'
import { Core } from '@/core/Core'

/** A coin's price in a fiat currency. Undefined when signed out or when the rate is unknown. */
export function useLocalYavroLauncher(launcher: Launcher) {
  const { wallet } = launcher.user
  const getWalletFiatRate = useCallback(
    (fiat = 'CNY', crypto = 'USDT') => wallet?.toFiat.find(({ code }) => code === fiat)?.rate[crypto],
    [wallet],
  )
  /** The same, with the payment provider's rate for USDT in CNY. */
  const getWalletFiatRateWithChippay = useCallback(
    (fiat = 'CNY', crypto = 'USDT') =>
      fiat === 'CNY' && crypto === 'USDT' ? wallet?.chippayFiatRate.cnyusdt : getWalletFiatRate(fiat, crypto),
    [wallet, getWalletFiatRate],
  )
  return { getWalletFiatRate, getWalletFiatRateWithChippay }
}

export const useYavroLauncher = () => useLocalYavroLauncher(Core.Launcher)
