import type { PageName } from '../PageView'
import { Storage } from '../Storage'
import type { Kind, TicketKind } from '../trading/kinds'
import { POSITION_TAB } from '../trading/POSITION_TAB'
import { Throttle } from './Throttle'

/** The kinds' tabs in the product lists. */
const tab: Record<Kind, number> = { margin: 1, binary: 2, spot: 3, perpetual: 4 }
const warmUpFrames = 13
const { MARGIN, PERP } = POSITION_TAB

const quotePages: Record<string, string[]> = {
  qts: ['productPage', 'spotPage', 'optionsPage', 'marketTab', 'systemBar', 'homeTab', 'alertPage'],
  swap: ['perpetualPage', 'marketTab', 'systemBar', 'homeTab', 'alertPage'],
} satisfies Record<string, PageName[]>
const quotePositions: Record<string, string[]> = {
  qts: [MARGIN.POSITION, MARGIN.ORDER],
  swap: [PERP.POSITION, PERP.ORDER, PERP.POSITION_HISTORY],
}
/** The quote channel that an alert page's tab doesn't need. */
const unseenInAlerts: Record<string, string> = {
  margin: 'swap',
  spot: 'swap',
  perpetual: 'qts',
} satisfies Record<TicketKind, string>
const listPages: string[] = ['marketTab', 'productPage', 'spotPage', 'optionsPage'] satisfies PageName[]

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
    return unseenInAlerts[Storage.getAlertTab()]
  }
  return page === 'marketTab' ? unseenInLists(page) : undefined
}

/** An order form or position list needs its channel whatever page is behind it. */
export const isInTradePanel = (channel: string) =>
  Storage.orderChannel === channel || !!quotePositions[channel]?.includes(Storage.positionTab)

/** Decides for one quote channel, before a frame is parsed, whether anything on screen needs it. */
export class QuoteFilter {
  private warmUpCount = 0
  private skipPageCount = 0
  private skipTabCount = 0
  private readonly throttle = new Throttle()

  /** `onDrop` hears of the frames that nobody sees. */
  constructor(
    private readonly key: string,
    private readonly onDrop = (_stream: string | null) => {},
  ) {}

  /**
   * `takeLate` takes a frame that was held back after all, when no other follows it. Frames without a stream are never
   * throttled: no later frame would replace them.
   */
  passes(stream: string | null = '', takeLate?: () => void): boolean {
    const page = Storage.getCurrentPage()
    const isDrawn = !Storage.getIsInBackground() && this.isPageBuilt(page) && this.isTabBuilt()
    if (!this.isInSight(isDrawn && this.isWarmingUp())) {
      this.onDrop(stream)
      return false
    }
    if (stream === null) return isDrawn
    if (isDrawn) return this.isInTurn(page, stream, takeLate)
    this.throttle.hold(stream, takeLate)
    return false
  }

  /** Whether the screen shows prices of this channel. The first frames pass on any page. */
  isInSight(isWarmingUp = false) {
    const page = Storage.getCurrentPage()
    const isShown = (isWarmingUp || this.isShownOn(page)) && unseenChannel(page) !== this.key
    return !Storage.getIsInBackground() && (isShown || isInTradePanel(this.key))
  }

  /** A newer frame of the stream was taken without asking. */
  forget(stream: string) {
    this.throttle.forget(stream)
  }

  /** Holds back the first frames after a page change, to give the new page time to render. */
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

  private isWarmingUp() {
    if (this.warmUpCount >= warmUpFrames) return false
    this.warmUpCount += 1
    if (this.key === 'swap') Storage.setIsPerpQuoteReady(true)
    return true
  }

  private isShownOn(page: string) {
    if (Storage.getIsInMultiPage() || page === 'assetsTab') return true
    if (page === 'alertPage') return false
    return !!quotePages[this.key]?.includes(page)
  }

  private isInTurn(page: string, stream: string, takeLate?: () => void) {
    const passing = page === 'optionsPage' ? 3 : Storage.getSocketMessageSkipCountNumber()
    return this.throttle.passes(stream, passing, takeLate)
  }
}
