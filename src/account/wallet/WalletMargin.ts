import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import * as figures from './marginFigures'
import { WalletHistories } from './WalletHistories'

/** The margin account in figures, worked out from the engine's lists at each call. */
export class WalletMargin extends WalletHistories {
  /** The free balance, of the simulated account while the demo screens are open. */
  get money() {
    return this.freeMoney(Store.isDemo)
  }

  get position() {
    return this.engine(Store.isDemo).position
  }

  get order() {
    return this.engine(Store.isDemo).order
  }

  /** The decimals of USDT. */
  get sysPriceCoinPrecision(): number {
    return Core.Launcher.app.currency.obj.USDT?.scale ?? 0
  }

  getContractFrozen() {
    return figures.frozen(this.account())
  }

  getContractPL() {
    return figures.profit(this.account())
  }

  getContractTotal() {
    return figures.equity(this.account())
  }

  getMarginRatio() {
    return figures.marginRatio(this.account())
  }

  getAvailableContractMoney() {
    return figures.available(this.account(), this.sysPriceCoinPrecision)
  }

  // Play money is never shown or offered as the user's own: these three know only the live account.

  getContractTotalSeparately() {
    return figures.separateTotals(this.account(false))
  }

  getLiveMarginRatio() {
    return figures.marginRatio(this.account(false))
  }

  getContractTransferAmount() {
    return figures.transferable(this.account(false), this.sysPriceCoinPrecision)
  }

  private account(isDemo = Store.isDemo): figures.MarginAccount {
    const { position, order } = this.engine(isDemo)
    return { money: this.freeMoney(isDemo), positions: position.list, orders: order.list }
  }

  private engine(isDemo: boolean) {
    return isDemo ? Core.Launcher.demo.cfd : Core.Launcher.cfd
  }

  private freeMoney(isDemo: boolean) {
    const { user } = Core.Launcher.user
    return Number(isDemo ? user?.contractGame : user?.contractMoney) || 0
  }
}
