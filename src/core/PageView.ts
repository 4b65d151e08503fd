import { makeAutoObservable } from 'mobx'
import { Storage } from './Storage'
import { SocketMessageSkipHelper } from './sockets/SocketMessageSkipHelper'
import { tradeStores } from './trading/tradeStores'

const productPages = ['productPage', 'perpetualPage', 'spotPage', 'optionsPage']
/** Where the trade panel may stay open. */
export const PANEL_PAGES = [...productPages, 'homeTab', 'assetsTab', 'marketTab', 'currencyPage', 'systemBar']
// The app's own first steps to its first screen are no change of page.
const firstPages = 2

/** The page on screen, by its route name or, while something covers it, by the name of that cover. */
class PageViewStore {
  page = 'homeTab'
  /** The page below a cover; empty while nothing covers it. */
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

  /** The frame filters keep the page below. */
  private cover(name: string) {
    this.lastPage ||= this.page
    this.page = name
  }

  /** Screens also ask for it when they mount, with nothing covered. */
  private uncover() {
    if (this.lastPage) this.page = this.lastPage
    this.lastPage = ''
  }
}

export const PageView = new PageViewStore()
