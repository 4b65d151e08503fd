import { Storage } from '../Storage'
import { Throttle } from './Throttle'

const tab = { margin: 1, binary: 2, spot: 3, perpetual: 4 }
const warmUpFrames = 13

const quotePages: Record<string, string[]> = {
  qts: ['productPage', 'spotPage', 'optionsPage', 'marketTab', 'systemBar', 'homeTab', 'alertPage'],
  swap: ['perpetualPage', 'marketTab', 'systemBar', 'homeTab', 'alertPage'],
}
const quotePositions: Record<string, string[]> = {
  qts: ['MARGIN_POSITION', 'MARGIN_ORDER'],
  swap: ['PERP_POSITION', 'PERP_ORDER', 'PERP_POSITION_HISTORY'],
}
const listPages = ['marketTab', 'productPage', 'spotPage', 'optionsPage']

/** The quote channel that the product lists on screen don't need, if any. */
function unseenInLists(page: string): string | undefined {
  const marketTab = Storage.getMarketTab()
  const isPerpetual = marketTab === tab.perpetual
  const isOther = marketTab >= tab.margin && marketTab <= tab.spot
  if (listPages.includes(page) && (isPerpetual || isOther)) return isPerpetual ? 'qts' : 'swap'
  if (!Storage.getIsDrawerOpen()) return page === 'perpetualPage' ? 'qts' : undefined
  return isPerpetual ? 'qts' : isOther ? 'swap' : undefined
}

function unseenChannel(page: string): string | undefined {
  if (Storage.getIsInMultiPage()) {
    if (page !== 'alertPage') return unseenInLists(page)
    return { margin: 'swap', spot: 'swap', perpetual: 'qts' }[Storage.getAlertTab()]
  }
  return page === 'marketTab' ? unseenInLists(page) : undefined
}

/** Decides for one quote channel, before a frame is parsed, whether anything on screen needs it. */
export class QuoteFilter {
  private warmUpCount = 0
  private skipPageCount = 0
  private skipTabCount = 0
  private readonly throttle = new Throttle()

  constructor(private readonly key: string) {}

  /**
   * Frames without a stream are never throttled: no later frame would replace them. `takeLate` takes a throttled
   * frame after all when no other follows it.
   */
  passes(stream: string | null = '', takeLate?: () => void): boolean {
    const page = Storage.getCurrentPage()
    return (
      this.isPageBuilt(page) &&
      this.isTabBuilt() &&
      ((this.isShownOn(page) && unseenChannel(page) !== this.key) || this.isInTradePanel()) &&
      (stream === null || this.isInTurn(page, stream, takeLate))
    )
  }

  /** A newer frame of the stream was taken without asking. */
  forget(stream: string) {
    this.throttle.forget(stream)
  }

  /** Drops the first frames after a page change, to give the new page time to render. */
  private isPageBuilt(page: string) {
    if (!Storage.getIsPageChange()) return true
    this.skipPageCount += 1
    if (this.skipPageCount <= (page === 'optionsPage' ? 3 : 11)) return false
    Storage.setIsPageChange(false)
    this.skipPageCount = 0
    return true
  }

  private isTabBuilt() {
    if (!Storage.getIsTabChange()) return true
    this.skipTabCount += 1
    if (this.skipTabCount <= 6) return false
    Storage.setIsTabChange(false)
    this.skipTabCount = 0
    return true
  }

  private isShownOn(page: string) {
    if (this.warmUpCount < warmUpFrames) {
      this.warmUpCount += 1
      if (this.key === 'swap') Storage.setIsPerpQuoteReady(true)
      return true
    }
    if (Storage.getIsInMultiPage() || page === 'assetsTab') return true
    if (page === 'alertPage') return false
    return !!quotePages[this.key]?.includes(page)
  }

  /** An order form or position list needs its prices whatever page is behind it. */
  private isInTradePanel() {
    return Storage.orderChannel === this.key || !!quotePositions[this.key]?.includes(Storage.positionTab)
  }

  private isInTurn(page: string, stream: string, takeLate?: () => void) {
    const passing = page === 'optionsPage' ? 3 : Storage.getSocketMessageSkipCountNumber()
    return this.throttle.passes(stream, passing, takeLate)
  }
}
