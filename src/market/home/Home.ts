import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { setTimer } from '@/core/timing/setTimer'
import { ShownRows } from '../list/live/ShownRows'
import type { MarketRow } from '../rows/MarketRow'
import { HOME_TAB_INDEX } from '../TAB_INDEX'

const period = 2

class HomeStore {
  /** The lists by `HOME_TAB_INDEX`. */
  readonly marketData = Object.values(HOME_TAB_INDEX).map(() => new ShownRows())

  setMarketData(lists: MarketRow[][]) {
    for (const [tab, rows] of lists.entries()) this.marketData[tab]?.replace(rows)
  }

  /** After the network has come back: loads the wallet again until its coins are there. */
  getWalletCrypto() {
    if (!Store.login) return
    const timer = setTimer(
      'wallet',
      () => {
        if (!Store.login || Core.Launcher.user.wallet?.toCrypto.length) timer.destroy()
        else Core.Launcher.reloadWallet()
      },
      period,
      false,
    )
    timer.run()
  }
}

export const Home = new HomeStore()
