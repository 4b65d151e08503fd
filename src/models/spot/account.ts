import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

/** What the signed-in user can spend of a coin; nothing before the wallet has loaded. */
export const balanceOf = (coin: string) =>
  (Store.login && Core.Launcher.user.wallet?.toCrypto.find(({ code }) => code === coin)?.money) || 0

export const reloadBalances = () => Core.Launcher.user.wallet?.update()
