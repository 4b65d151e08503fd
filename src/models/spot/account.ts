import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

/** What the signed-in user can spend of a coin: undefined while unknown, and 0 for guests. */
export function balanceOf(coin: string): number | undefined {
  if (!Store.login) return 0
  const coins = Core.Launcher.user.wallet?.toCrypto ?? []
  const record = coins.find(({ code }) => code === coin)
  // A coin that the coin list lacks can't be held.
  return record || !coins.length ? record?.money : 0
}

export const reloadBalances = () => Core.Launcher.user.wallet?.update()
