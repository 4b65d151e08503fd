import { makeAutoObservable } from 'mobx'
import type { RouteName } from '@/navigation/route/routeNames'
import { Storage } from './Storage'
import { SocketMessageSkipHelper } from './sockets/SocketMessageSkipHelper'
import { tradeStores } from './trading/tradeStores'

/** The home tab's second name is "systemBar". */
export type PageName = RouteName | 'systemBar'

const productPages = ['productPage', 'perpetualPage', 'spotPage', 'optionsPage']
/** Where the trade panel may stay open. */
export const PANEL_PAGES = [...productPages, 'homeTab', 'assetsTab', 'marketTab', 'currencyPage', 'systemBar']
// The page changes during start-up don't count as navigation.
const firstPages = 2

/** The page on screen: its route name, or the name of the overlay that covers it. */
class PageViewStore {
  page = 'homeTab'
  /** The page below an overlay; empty while nothing covers it. */
  private lastPage = ''
  private setPageCalls = 0

  constructor() {
    makeAutoObservable<this, 'lastPage' | 'setPageCalls'>(
      this,
      { lastPage: false, setPageCalls: false },
      { autoBind: true },
    )
  }

  setPage(page: string) {
    this.page = page
    this.lastPage = ''
    Storage.setCurrentPage(page)
    if (this.setPageCalls >= firstPages) SocketMessageSkipHelper.setIsChangePage()
    else this.setPageCalls += 1
    if (!PANEL_PAGES.includes(page)) tradeStores.hidePanel()
    if (productPages.includes(page)) SocketMessageSkipHelper.setInTradePages()
    SocketMessageSkipHelper.setPerpMessageQuoteLimitNumber(1)
  }

  changeBackground() {
    this.cover('showDrawer')
  }

  changeTvFullscreenBackground() {
    this.cover('tradingviewFullscreen')
  }

  changeAssetWithdrawBackground() {
    this.cover('AssetWithdraw')
  }

  resetBackground() {
    this.uncover()
  }

  resetTvFullscreenBackground() {
    this.uncover()
  }

  /** The socket filters keep using the page below. */
  private cover(name: string) {
    this.lastPage ||= this.page
    this.page = name
  }

  /** Screens also call it when they mount, with nothing covered. */
  private uncover() {
    if (this.lastPage) this.page = this.lastPage
    this.lastPage = ''
  }
}

export const PageView = new PageViewStore()

/** The home tab goes by two names: it changes them when a load ends. */
export const screenInFront = () => (PageView.page === 'systemBar' ? 'homeTab' : PageView.page)
