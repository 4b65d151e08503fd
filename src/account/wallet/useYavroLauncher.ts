import { useCallback } from 'react'
import type { Launcher } from '@/core/app/Launcher'
import { Core } from '@/core/Core'

/** What one unit of a coin is worth in a fiat currency. Nothing while nobody is signed in or the rate is unknown. */
export function useLocalYavroLauncher(launcher: Launcher) {
  const { wallet } = launcher.user
  const getWalletFiatRate = useCallback(
    (fiat = 'CNY', crypto = 'USDT') => wallet?.toFiat.find(({ code }) => code === fiat)?.rate[crypto],
    [wallet],
  )
  /** The same, with what the payment provider gives for USDT in CNY. */
  const getWalletFiatRateWithChippay = useCallback(
    (fiat = 'CNY', crypto = 'USDT') =>
      fiat === 'CNY' && crypto === 'USDT' ? wallet?.chippayFiatRate.cnyusdt : getWalletFiatRate(fiat, crypto),
    [wallet, getWalletFiatRate],
  )
  return { getWalletFiatRate, getWalletFiatRateWithChippay }
}

export const useYavroLauncher = () => useLocalYavroLauncher(Core.Launcher)
