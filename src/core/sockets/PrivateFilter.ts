import type { PageName } from '../PageView'
import { Storage } from '../Storage'
import { isInTradePanel } from './QuoteFilter'
import { Throttle } from './Throttle'

// Figures come again with the next frame. Fills, cancellations and login answers come once and always pass.
const figures = /"channel"\s*:\s*"(flagprice|userAsset)"/
const contract = /"symbol"\s*:\s*"([^"]*)/
const perpetualPages: string[] = ['perpetualPage', 'marketTab', 'transferPage'] satisfies PageName[]
const otherPages: string[] = ['marketTab', 'productPage', 'spotPage', 'optionsPage'] satisfies PageName[]
const warmUpFrames = 3
const framesOnAssets = 4

const isFree = () => Storage.getIsInMultiPage() || Storage.getIsInAssetsPerpTab()

/** Decides before a frame of the private channel is parsed whether anything on screen needs it. */
export class PrivateFilter {
  private warmUpCount = 0
  private assetsCount = 0
  private readonly throttle = new Throttle()

  /**
   * `isPerpetualPanel` tells whether the positions sheet shows perpetual futures. `onDrop` hears of the frames that
   * nobody sees.
   */
  constructor(
    private readonly isPerpetualPanel: () => boolean,
    private readonly onDrop = () => {},
  ) {}

  /** `takeLate` takes a throttled frame after all when no other follows it. */
  passes(text: string, takeLate?: () => void): boolean {
    if (!figures.test(text)) return true
    const isFirst = !Storage.getIsInBackground() && (this.isWarmingUp() || this.isNewOnAssets())
    if (!this.isInSight(isFirst)) {
      this.onDrop()
      return false
    }
    const stream = contract.exec(text)?.[1] ?? ''
    return this.throttle.passes(stream, Storage.getSocketMessageSkipCountNumber(), takeLate)
  }

  /** Drops the frames that are still held back. */
  forget() {
    this.throttle.forgetAll()
  }

  /** Whether the screen shows figures of this channel. The first ones pass on any page. */
  isInSight(isFirst = false) {
    const page = Storage.getCurrentPage()
    const isShown = (isFirst || isFree() || perpetualPages.includes(page)) && !this.isOfOtherProducts(page)
    return !Storage.getIsInBackground() && (isShown || isInTradePanel('swap'))
  }

  private isWarmingUp() {
    if (this.warmUpCount >= warmUpFrames) return false
    this.warmUpCount += 1
    return true
  }

  private isNewOnAssets() {
    const isOnAssets = Storage.getCurrentPage() === 'assetsTab' && !isFree()
    this.assetsCount = isOnAssets ? this.assetsCount + 1 : 0
    return isOnAssets && this.assetsCount <= framesOnAssets
  }

  private isOfOtherProducts(page: string) {
    const marketTab = Storage.getMarketTab()
    return (
      Storage.getIsInMultiPage() &&
      !this.isPerpetualPanel() &&
      marketTab >= 1 &&
      marketTab <= 3 &&
      otherPages.includes(page)
    )
  }
}
