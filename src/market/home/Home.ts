import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { ShownRows } from '../list/live/ShownRows'
import type { MarketRow } from '../rows/MarketRow'
import { HOME_TAB_INDEX } from '../TAB_INDEX'

class HomeStore {
  /** The lists by `HOME_TAB_INDEX`. */
  readonly marketData = Object.values(HOME_TAB_INDEX).map(() => new ShownRows())

  setMarketData(lists: MarketRow[][]) {
    for (const [tab, rows] of lists.entries()) this.marketData[tab]?.replace(rows)
  }

  /** The network has come back: loads what may have been missed. */
  getWalletCrypto() {
    if (Store.login) Core.Launcher.reloadWallet()
  }
}

export const Home = new HomeStore()
