import { Storage } from '../Storage'
import { Throttle } from './Throttle'

// Figures come again with the next frame. Fills, cancellations and login answers come once and always pass.
const figures = /"channel"\s*:\s*"(flagprice|userAsset)"/
const contract = /"symbol"\s*:\s*"([^"]*)/
const perpetualPages = ['perpetualPage', 'marketTab', 'transferPage']
const perpetualPositions = ['PERP_POSITION', 'PERP_ORDER', 'PERP_POSITION_HISTORY']
const otherPages = ['marketTab', 'productPage', 'spotPage', 'optionsPage']
const warmUpFrames = 3
const framesOnAssets = 4

/** A perpetual order form or position list needs its figures whatever page is behind it. */
const isInTradePanel = () =>
  Storage.orderChannel === 'swap' || perpetualPositions.includes(Storage.positionTab)

/** Decides before a frame of the private channel is parsed whether anything on screen needs it. */
export class PrivateFilter {
  private warmUpCount = 0
  private assetsCount = 0
  private readonly throttle = new Throttle()

  /** `isPerpetualPanel` tells whether the positions sheet shows perpetual futures. */
  constructor(private readonly isPerpetualPanel: () => boolean) {}

  /** `takeLate` takes a throttled frame after all when no other follows it. */
  passes(text: string, takeLate?: () => void): boolean {
    if (!figures.test(text)) return true
    if (Storage.getIsInBackground()) return false
    const page = Storage.getCurrentPage()
    const isNeeded = (this.isShownOn(page) && !this.isOfOtherProducts(page)) || isInTradePanel()
    const stream = contract.exec(text)?.[1] ?? ''
    return isNeeded && this.throttle.passes(stream, Storage.getSocketMessageSkipCountNumber(), takeLate)
  }

  private isShownOn(page: string) {
    if (this.warmUpCount < warmUpFrames) {
      this.warmUpCount += 1
      return true
    }
    const isFree = Storage.getIsInMultiPage() || Storage.getIsInAssetsPerpTab()
    if (!isFree && page === 'assetsTab') {
      this.assetsCount += 1
      return this.assetsCount <= framesOnAssets
    }
    this.assetsCount = 0
    return isFree || perpetualPages.includes(page)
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
