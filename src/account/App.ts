/*
 * Gives screens one object for the public content of the app and passes their calls on to three
 * stores: coins, announcements and feeds. Each of these gets the same `Req` and keeps its own
 * state; the getters here read that state and the methods forward their arguments and return
 * values. What `App` does itself is small: it finds the user's country, checks in for tasks, and
 * decides whether a feature is on. That last answer needs both `setEnv` and `supportEnv` to have
 * been called, in either order.
 */
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { getIdentity } from '@/core/net/getIdentity'
import type { Req } from '@/core/net/Req'
import { Announcements } from './content/Announcements'
import { type Banner, countryAnswer, type Notice } from './content/answers'
import type { CoinRecord } from './content/CoinRecord'
import { Coins, type Rates } from './content/Coins'
import type { CoinLogo } from './content/coinLogo'
import { Feeds, type NewsQuery, type TweetQuery } from './content/Feeds'
import { LOGO_TYPES, type LogoType } from './content/LOGO_TYPES'

/**
 * The names that `setEnv` is meant to get. Frozen, because screens receive this very object
 * through the getter.
 */
const ENV_SWITCH_TYPES = Object.freeze({ DEV: 'DEV', TEST: 'TEST', PROD: 'PROD' })
type Flags = { prod: boolean; test: boolean; dev: boolean }
/**
 * Turns an environment's name into its field in `Flags`. The match is exact, so 'test' in small
 * letters finds nothing.
 */
const flagOf: Record<string, keyof Flags> = { DEV: 'dev', TEST: 'test', PROD: 'prod' }

export type { Country } from './content/answers'

/**
 * The content that needs no sign-in. Coins, announcements and feeds are stores of their own; screens reach them
 * through this one.
 */
export class App {
  private readonly coins: Coins
  readonly announcements: Announcements
  private readonly feeds: Feeds
  /**
   * Empty until `setEnv` runs. That matches no environment, so `checkEnv` answers false until
   * then.
   */
  private env = ''
  /**
   * Keyed by feature name. A second `supportEnv` for a name replaces all three flags and doesn't
   * merge them.
   */
  private readonly switches = new Map<string, Flags>()

  constructor(private readonly req: Req) {
    this.coins = new Coins(req)
    this.announcements = new Announcements(req)
    this.feeds = new Feeds(req)
  }

  /** The key for requesting a captcha picture. Every read returns a new one. */
  get vHash() {
    return getIdentity(8)
  }

  get LOGO_TYPES() {
    return LOGO_TYPES
  }

  get ENV_SWITCH_TYPES() {
    return ENV_SWITCH_TYPES
  }

  /** The countries, and the one that the server thinks the user is in. */
  async getCountryList() {
    const request = { url: apiPaths.common.getCountryList, timeout: 10, answer: countryAnswer }
    const { countryCode, data } = await this.req.connect(request)
    const country = data.find((candidate) => candidate.countryCode === countryCode)
    // Rejects when the list lacks the server's own guess, an empty list included, so callers can
    // rely on `id`.
    if (!country) throw new Error(`No country has the code ${countryCode}`)
    return { countryCode, id: country.id, data }
  }

  /** Checks in for a reward task, at the path that the task names. */
  checkin(path: string) {
    return this.req.connect({ url: path, answer: is.reply })
  }

  /** Sets the environment that the app was built for. */
  setEnv(env: string) {
    this.env = env
  }

  /** Sets in which environments a feature is on. */
  supportEnv(name: string, { prod, test, dev }: { [Flag in keyof Flags]?: unknown }) {
    // Only `true` itself turns a flag on. A missing flag, 1 or 'yes' is stored as false.
    this.switches.set(name, { prod: prod === true, test: test === true, dev: dev === true })
  }

  /**
   * With the environment 'TEST' and `supportEnv('swap', { test: true })`, the flag is `test` and
   * the answer true. An unknown environment or feature gives undefined on the way, which ends as
   * false.
   */
  checkEnv(name: string): boolean {
    const flag = flagOf[this.env]
    return (flag && this.switches.get(name)?.[flag]) ?? false
  }

  // Coins

  get init() {
    return this.coins.init
  }

  /**
   * Read from the store at each access and not copied in the constructor, so callers get the
   * present value even after the store has replaced it. The other getters work the same way.
   */
  get currency() {
    return this.coins.currency
  }

  get rates() {
    return this.coins.rates
  }

  get coinLogoDataList() {
    return this.coins.coinLogoDataList
  }

  /**
   * A list that can't be loaded doesn't reject: the promise resolves with `status` 'error', or
   * 'ok' after success. Callers have to look at it.
   */
  start() {
    return this.coins.start()
  }

  updateCurrency() {
    return this.coins.updateCurrency()
  }

  /**
   * `target` is the outer key of `rates`: after an update for CNY, `rates.CNY.USDT` is the price
   * of one USDT in CNY, such as 7.12.
   */
  updateRates(target: string) {
    return this.coins.updateRates(target)
  }

  /**
   * Each logo is shown as soon as it has come, so one slow picture doesn't hold up the rest.
   */
  fetchCoinLogo(list?: CoinRecord[]) {
    return this.coins.fetchCoinLogo(list)
  }

  getLogo(code: string) {
    return this.coins.getLogo(code)
  }

  getCoinIcon() {
    return this.coins.getCoinIcon()
  }

  setInit(init: boolean) {
    this.coins.setInit(init)
  }

  setCurrency(list?: CoinRecord[]) {
    this.coins.setCurrency(list)
  }

  setRates(target: string, rates?: Rates) {
    this.coins.setRates(target, rates)
  }

  setLogos(logos: Record<string, CoinLogo>) {
    this.coins.setLogos(logos)
  }

  updateLogoType(code: string, type: LogoType) {
    this.coins.updateLogoType(code, type)
  }

  // Announcements

  get carousel() {
    return this.announcements.carousel
  }

  get notices() {
    return this.announcements.notices
  }

  get binaryPrizePoolInfo() {
    return this.announcements.binaryPrizePoolInfo
  }

  /**
   * Omitted flags go on as undefined, so any defaults are those of `Announcements` and need no
   * copy here.
   */
  updateCarousel(showStored?: boolean, noFollowUp?: boolean) {
    return this.announcements.updateCarousel(showStored, noFollowUp)
  }

  updateNotices(showStored?: boolean, noFollowUp?: boolean) {
    return this.announcements.updateNotices(showStored, noFollowUp)
  }

  fetchCarousel() {
    return this.announcements.fetchCarousel()
  }

  fetchNotices() {
    return this.announcements.fetchNotices()
  }

  fetchBinaryPrizePoolInfo() {
    return this.announcements.fetchBinaryPrizePoolInfo()
  }

  doUpdateCarousel(carousel: Banner[]) {
    this.announcements.doUpdateCarousel(carousel)
  }

  doUpdateNotices(notices: Notice[]) {
    this.announcements.doUpdateNotices(notices)
  }

  // Feeds

  get news() {
    return this.feeds.news
  }

  get newsList() {
    return this.feeds.newsList
  }

  /**
   * To load more, ask `updateNewsList` for this page plus one. A request beyond the last page
   * leaves the number as it was.
   */
  get newsPage() {
    return this.feeds.newsPage
  }

  get newsTotalPage() {
    return this.feeds.newsTotalPage
  }

  get twitterList() {
    return this.feeds.twitterList
  }

  get twitterCategories() {
    return this.feeds.twitterCategories
  }

  get twitterContents() {
    return this.feeds.twitterContents
  }

  get tweets() {
    return this.feeds.tweets
  }

  get twitterPage() {
    return this.feeds.twitterPage
  }

  get calendar() {
    return this.feeds.calendar
  }

  get calenderList() {
    return this.feeds.calenderList
  }

  /**
   * Further pages are added to the list. A page that arrives after the language has changed is
   * dropped, so languages don't mix.
   */
  updateNewsList(query?: NewsQuery) {
    return this.feeds.updateNewsList(query)
  }

  getNewsDetail(id?: number | string) {
    return this.feeds.getNewsDetail(id)
  }

  clearNewsList() {
    this.feeds.clearNewsList()
  }

  resetNewsPage() {
    this.feeds.resetNewsPage()
  }

  updateTwitterList() {
    return this.feeds.updateTwitterList()
  }

  /**
   * `listId` and `authorId` each take several ids, joined by commas, as found in
   * `twitterCategories`.
   */
  updateTwitterListContents(query?: TweetQuery) {
    return this.feeds.updateTwitterListContents(query)
  }

  /**
   * When two days are asked for in quick succession, `calendar` and `calenderList` keep the one
   * asked for last, even if its answer came first.
   */
  updateCalendar(date: string) {
    return this.feeds.updateCalendar(date)
  }
}
