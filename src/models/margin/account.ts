import { Core } from '@/core/Core'

/**
 * What the margin models ask about the signed-in user. The stores that know stand on this floor too and read these
 * models in turn, so they are looked up at every call; there are none while nobody is signed in.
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
  /** The free money of the account in use: simulated in demo mode. */
  get money() {
    return Core.Launcher.user.wallet?.money ?? 0
  },
  /** What a new position may take. */
  get available() {
    return Core.Launcher.user.wallet?.getAvailableContractMoney() ?? 0
  },
  /** The account's worth with all that is open and pending. */
  get total() {
    return Core.Launcher.user.wallet?.getContractTotal() ?? 0
  },
  /** What the spot wallet has in USDT, which bets are paid from. */
  get spotMoney() {
    return Core.Launcher.user.wallet?.toObj.USDT?.money ?? 0
  },
  /** Loads the user's detail and wallet again; nobody waits for it. */
  refresh() {
    Core.Launcher.user.user?.keepUpdate()
  },
}
