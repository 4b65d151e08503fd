/*
 * Builds what clients are shown from static lists of coins, campaigns and notices, and values
 * coins in dollars from the live market. Each answer is put together anew per call, so price moves
 * show at once. `dollars` is the base of `rates`, and the savings desk also uses it to add up
 * interest across coins.
 */
import type { Exchange } from '../Exchange'
import { coins } from '../market/coins'
import { campaigns } from './promotions/campaigns'
import { closing, greeting, notices } from './promotions/notices'
import { textIn } from './textIn'

const yuanPerDollar = 7.12
const hour = 3600000
const day = 24 * hour

/** What the exchange publishes: coins, rates, banners, notices. */
export class Content {
  /** Whether banners come with a picture for the daily pop-up, which covers the first screen. */
  hasPopUps = false
  /**
   * Notice times count back from this moment, so they do not shift between requests.
   */
  private readonly opened = Date.now()

  constructor(readonly exchange: Exchange) {}

  get coinList() {
    return coins.map(({ code, fullName, scale, isFiat }, index) => ({
      id: index + 1,
      code,
      name: code,
      fullName,
      scale,
      sort: index,
      unit: code,
      coinTender: !isFiat,
      fiatTender: isFiat,
      contract: code === 'USDT',
      type: isFiat ? 2 : 1,
    }))
  }

  /** A coin's current price in dollars. */
  dollars(code: string): number {
    // The yuan has a fixed rate instead of a market price.
    if (code === 'CNY') return 1 / yuanPerDollar
    if (code === 'HBAR') return 0.1
    // A coin without a USDT instrument counts as one dollar.
    return Number(this.exchange.market.instrument(`${code}USDT_CC`)?.price ?? 1)
  }

  /** The price of one of each coin in `des`. */
  rates(des: string): Record<string, number> {
    // With CNY as `des`, a one-dollar coin gives 1 / (1 / 7.12) = 7.12. Twelve significant digits
    // cut off floating-point noise.
    const target = this.dollars(des)
    return Object.fromEntries(
      coins.map(({ code }) => [code, Number((this.dollars(code) / target).toPrecision(12))]),
    )
  }

  banners(language: string, host: string) {
    const poster = (kind: string, name: string) =>
      `http://${host}/dev/posters/${kind}/${language}/${name}.svg`
    // `sort` is set before the list is reversed, so the last campaign comes first and has the
    // highest number.
    return campaigns
      .map(({ name, key = '/', nativePage = '', hasPopUp }, index) => ({
        key,
        name: '',
        nativePage,
        nativeTargetUrl: '',
        nativeText: '',
        hrefNative: '',
        platform: 'android,ios,ch_ios',
        url: poster('banner', name),
        popUpUrl: hasPopUp && this.hasPopUps ? poster('popUp', name) : '',
        sort: index + 1,
      }))
      .reverse()
  }

  notices(language: string, types: string[]) {
    // Ids are given before the filter, so a notice keeps its id whatever types are asked for.
    return notices
      .map(({ title, body, daysAgo, type, isPinned = false }, index) => ({
        id: 9000 + index,
        title: textIn(language, title),
        content: [greeting, body, closing].map((part) => textIn(language, part)).join(''),
        time: this.opened - daysAgo * day,
        type,
        top: isPinned,
      }))
      .filter(({ type }) => types.includes(String(type)))
  }
}
