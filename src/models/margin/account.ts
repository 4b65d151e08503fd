import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

/**
 * The margin models' access to the signed-in user. The user's stores also read these models, so they are
 * looked up on every call to avoid an import cycle. They don't exist while signed out.
 */
export const account = {
  /** The decimals of amounts in USDT. */
  get usdtScale() {
    return Core.Launcher.app.currency.obj.USDT?.scale ?? 0
  },
  /** The free money of the margin account. */
  get contractMoney() {
    return Core.Launcher.user.user?.contractMoney ?? 0
  },
  /** Whether the server has told the free money of the account in use; until then it counts as 0. */
  get isMoneyKnown() {
    const { user } = Core.Launcher.user
    return (Store.isDemo ? user?.contractGame : user?.contractMoney) !== undefined
  },
  /** The free money of the account in use: simulated in demo mode. */
  get money() {
    return Core.Launcher.user.wallet?.money ?? 0
  },
  /** The balance available for a new position. */
  get available() {
    return Core.Launcher.user.wallet?.getAvailableContractMoney() ?? 0
  },
  /** The account's equity, including open positions and pending orders. */
  get total() {
    return Core.Launcher.user.wallet?.getContractTotal() ?? 0
  },
  /** What the spot wallet has in USDT, which bets are paid from; undefined while unknown. */
  get spotMoney() {
    return Core.Launcher.user.wallet?.toObj.USDT?.money
  },
  /** Reloads the user's record and wallet in the background. */
  refresh() {
    Core.Launcher.user.user?.keepUpdate()
  },
}
