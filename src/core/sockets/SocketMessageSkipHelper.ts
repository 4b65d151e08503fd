import { Storage } from '../Storage'

/** What the screens tell the frame filters of the sockets, in the combinations that belong together. */
export const SocketMessageSkipHelper = {
  setIsChangePage() {
    Storage.setIsPageChange(true)
  },
  setIsChangeTab() {
    Storage.setIsTabChange(true)
  },
  /** A product page shows one product. */
  setInTradePages() {
    Storage.setIsInMultiPage(false)
    Storage.setIsDrawerOpen(false)
  },
  /** Lists of products are in view, also from the market drawer while it is open. */
  setInMultiPages(isDrawerOpen = false) {
    Storage.setIsInMultiPage(true)
    Storage.setIsDrawerOpen(isDrawerOpen)
  },
  setInMarketDrawerPage() {
    Storage.setIsDrawerOpen(false)
  },
  setInNormalPages() {
    Storage.setIsInMultiPage(false)
  },
  /** Lets so many frames pass and drops the next; 0 lets all pass. */
  setPerpMessageQuoteLimitNumber(count: number) {
    Storage.setSocketMessageSkipCountNumber(count)
  },
}
