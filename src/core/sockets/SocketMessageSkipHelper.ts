import { Storage } from '../Storage'

/** Sets the flags of the sockets' frame filters, in the combinations that screens need. */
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
  /** Passes `count` frames and drops the next; 0 passes all. */
  setPerpMessageQuoteLimitNumber(count: number) {
    Storage.setSocketMessageSkipCountNumber(count)
  },
}
