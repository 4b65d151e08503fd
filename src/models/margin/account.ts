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
  /** Resolves when the coin list has told `usdtScale`. Rejects when it can't be loaded now. */
  async needScale() {
    const { app } = Core.Launcher
    if (!app.init) await app.updateCurrency()
    if (!app.init) throw new Error('No coins yet')
  },
  /** The free money of the margin account; undefined while unknown. */
  get contractMoney() {
    return Core.Launcher.user.user?.contractMoney
  },
  /** The free money of the account in use: simulated in demo mode. */
  get money() {
    return Store.isDemo ? Core.Launcher.user.user?.contractGame : this.contractMoney
  },
  /** Whether `available` can be worked out: it counts the profit of open positions. */
  get isAvailableKnown() {
    return this.money !== undefined && !!Core.Launcher.user.wallet?.position.isProfitKnown
  },
  /** The balance available for a new position; undefined while unknown. Without a wallet there is none. */
  get available() {
    const { wallet } = Core.Launcher.user
    if (!wallet) return 0
    return this.isAvailableKnown ? wallet.getAvailableContractMoney() : undefined
  },
  /** The account's equity, including open positions and pending orders; undefined while one of them is unknown. */
  get total() {
    const { wallet } = Core.Launcher.user
    return wallet?.position.isCoverKnown ? wallet.getContractTotal() : undefined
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
