import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
import type { RawAssets } from '@/core/net/api/perpetualAnswers'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { Holds } from '@/core/timing/Holds'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'
import { whileInFront } from '@/core/timing/whileInFront'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { BookEngine } from '../BookEngine'
import { byCode } from '../byCode'
import { Turnover } from '../Turnover'
import { addGetters, type Getters } from './addGetters'
import { Chart } from './Chart'
import { Data } from './Data'
import { Deal } from './deal/Deal'
import { fundsOf, sumsByMarginType } from './engine/assets'
import { contractsOf, fetchConfigs, setConfigs } from './engine/contracts'
import { followFeeds } from './engine/feeds'
import { Notices, type Toast, type Translate } from './engine/Notices'
import type { Notice } from './engine/positionEvents'
import { precisionGetters } from './engine/precisionGetters'
import { ServerState } from './engine/ServerState'
import type { Item } from './Item'
import { History } from './lists/History'
import { Order } from './lists/Order'
import { Position } from './lists/Position'
import { PositionHistory } from './lists/PositionHistory'
import { OrderBook } from './OrderBook'

const { common, usd } = api.perpetual
const { CLOSE, NONE, OPEN, POSITION } = PERPETURL.EDIT_MODE_TYPES

type Choice = { code?: unknown; editMode?: number; position?: object }

/** The getters that `addGetters` adds below. */
export interface PERPETUAL extends Getters<typeof precisionGetters> {}

/** The perpetual futures of the app: the contracts by upper-case code, the user's account and lists. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `addGetters` adds the members of the interface
export class PERPETUAL extends BookEngine {
  /** The contract in use. */
  code = ''
  /** The coin of coin-margined contracts; empty for those in USDT. */
  cryptoCoin = ''
  data?: Data = undefined
  deal: Record<string, Deal> = {}
  chart: Record<string, Chart> = {}
  depth: Record<string, OrderBook> = {}
  turnover: Record<string, Turnover> = {}
  /** Milliseconds to the next funding; negative once its time has passed. */
  fundRateCountdown = 0
  /** All contracts in the server's order. */
  forChart: Item[] = []
  readonly total = byCode<Item>()
  readonly position = new Position(this)
  readonly order = new Order(this)
  readonly history = new History(this)
  readonly positionHistory = new PositionHistory(this)

  private messager?: PerpetualMessager
  private notices = new Notices()

  // The start: the contracts' names first, then their configurations.
  private readonly contracts = new Loader({
    ask: () => common.fetchList(),
    take: ({ data }) => {
      this.setContracts(contractsOf(data.contractItemVOs))
      this.configs.load()
    },
  })
  private readonly configs = new Loader({
    ask: () => fetchConfigs(this.forChart),
    take: ({ data }) => {
      setConfigs(this.forChart, data)
      this.finishStart()
    },
  })
  private readonly server = new ServerState(this)
  private readonly countdown = setTimer('fundRateCountdown', () => this.countDown())
  private readonly fundingSoon = setDelay('fundRateCountdown', () => this.server.marks.reload(), 0.5)
  /** Whether a screen wants the contract in use to be refreshed every minute. */
  private isWatched = false
  private readonly minuteTimer = setTimer('common', () => this.isWatched && this.refresh(), 60)
  private readonly holds = new Holds(() =>
    whileInFront(() => {
      this.refresh()
      this.openTimer(true)
      return () => this.openTimer(false)
    }),
  )
  private readonly settingsSoon = setDelay('marginLeverage', () => this.server.settings.reload(), 0.1)
  private readonly loginSoon = setDelay('timer', (isLoggedIn: boolean) => this.afterLogin(isLoggedIn), 0.5)

  constructor(url: string, name: string, req: Req) {
    super(url, name, req)
    makeObservable(this, {
      code: observable,
      cryptoCoin: observable,
      data: observableRef,
      deal: observableRef,
      chart: observableRef,
      depth: observableRef,
      turnover: observableRef,
      fundRateCountdown: observable,
      funds: computed,
      assets: computed,
      setCode: action,
      setCryptoCoin: action,
      setFundRateCountdown: action,
    })
    // From the beginning: the account can be known before the contracts are. A session may also end without a logout,
    // and the next user must not see this one's money and lists.
    background.reaction(
      () => Store.login,
      (isLoggedIn) => isLoggedIn || this.server.forgetUser(),
    )
  }

  // The start

  /** Loads the contracts, retrying until it succeeds. Resolves with true when they were already loaded. */
  async start(
    config: InitialConfig,
    quotes: Quote,
    messager: PerpetualMessager,
    toastMsgShow?: Toast,
    toastWithIcon?: Toast,
    t?: Translate,
  ): Promise<true | undefined> {
    if (this.isStarted) return true
    // A second start comes with new sockets; the first ones are closed by then.
    this.socket = quotes
    this.messager = messager
    this.notices = new Notices(toastMsgShow, toastWithIcon, t)
    await this.init(config)
    if (!this.contracts.isKnown) await this.contracts.load()
    return undefined
  }

  setContracts(items: Item[]) {
    this.forChart = items
    for (const item of items) this.total[item.code] = item
  }

  private finishStart() {
    const codes = this.forChart.map(({ code }) => code)
    this.createStores(codes)
    background.autorun(() => {
      for (const code of codes) this.server.updateSysCoinPrecision(code)
    })
    // The market may have moved while the app was away, and the last prices are new before the mark prices are.
    background.keep(whileInFront(() => this.server.renewMarks()))
    this.countdown.run()
    background.reaction(
      () => this.server.nextFundRateTime,
      () => this.countDown(),
    )
    this.server.refreshContract()
    this.markStarted()
    Store.initPerpetual()
    const messager = this.messager!
    followFeeds(this, this.socket!, messager)
    this.followAccount(messager)
  }

  private createStores(codes: string[]) {
    const data = new Data(this.total, this.req, codes)
    this.data = data
    const items = this.forChart.filter(({ config }) => config.contractCode)
    const forEachContract = <Value>(make: (item: Item) => Value) =>
      Object.fromEntries(items.map((item) => [item.code, make(item)]))
    const { getPositionOrderTotalValueByCode, getCrossProfitLoss, position } = this
    this.deal = forEachContract(
      ({ config }) =>
        new Deal(
          config,
          data,
          getPositionOrderTotalValueByCode,
          position.getPositionByCode,
          getCrossProfitLoss,
        ),
    )
    this.chart = forEachContract((item) => new Chart(item))
    this.depth = forEachContract(({ code, config }) => new OrderBook(code, config, this.chart[code]!))
    this.turnover = forEachContract(() => new Turnover(1000))
  }

  // The contract in use

  get isUsd() {
    return !this.cryptoCoin
  }

  setCode(code: string) {
    if (code !== this.code) this.server.changeContract()
    this.code = code
  }

  setCryptoCoin(coin = '') {
    this.cryptoCoin = coin.toUpperCase()
  }

  setFundRateCountdown(countdown: number) {
    this.fundRateCountdown = countdown
  }

  private countDown() {
    const { nextFundRateTime, marks } = this.server
    const left = nextFundRateTime && nextFundRateTime - Date.now()
    this.setFundRateCountdown(left)
    // After a failure the loader asks again by itself, less and less often.
    if (left <= 0 && !marks.hasFailed) this.fundingSoon()
  }

  /** Chooses the contract in use, and what its order form edits. */
  setConfigData({ code, editMode, position }: Choice) {
    const needsCode = editMode === OPEN || editMode === POSITION || editMode === CLOSE
    if (needsCode && (typeof code !== 'string' || !code)) return
    if (editMode === NONE) this.setCode('')
    if (needsCode) this.choose(code as string, editMode, position)
    this.refresh()
    this.server.money.load()
  }

  /** Another device may have changed the leverage and the margin type, which the next order gets. */
  private refresh() {
    this.server.refreshContract()
    this.server.settings.load()
  }

  private choose(code: string, editMode: number | undefined, position?: object) {
    if (editMode === OPEN && code !== this.code) this.deal[this.code]?.resetOpen()
    this.setCode(code)
    const deal = this.deal[code]
    if (editMode === OPEN) {
      this.server.restoreSetting(code)
      deal?.updateOpenOrderEditValue()
    } else deal?.updatePositionByEditMode(position, editMode!)
  }

  /** Calls `openTimer` for a screen, while the app is in front and until the returned function is called. */
  holdTimer() {
    return this.holds.hold()
  }

  /** Sets whether the current contract is refreshed every minute. The last call wins. */
  openTimer(isOpen: boolean) {
    this.isWatched = isOpen
  }

  protected allCodes() {
    return Store.getPerpetualSymbol()
  }

  /** The mark prices of all contracts. */
  async startInfo(key = '') {
    await this.started
    this.messager?.subscribe(this.allCodes(), key)
  }

  async endInfo(key = '') {
    await this.started
    this.messager?.unsubscribe(this.allCodes(), key)
  }

  // The account

  private followAccount(messager: PerpetualMessager) {
    background.reaction(
      () => Store.login,
      (isLoggedIn) => this.loginSoon(isLoggedIn),
      { fireImmediately: true },
    )
    background.reaction(
      () => this.position.rawData,
      () => this.updateCurrentPosition(),
    )
    // The form in use gets the money as soon as either of them is there.
    background.reaction(
      () => [this.code, this.rawAssets, this.hasFunds],
      () => this.hasFunds && this.deal[this.code]?.updateAssets(this.rawAssets?.accounts?.USDT ?? {}),
      { fireImmediately: true },
    )
    // The exchange may refuse the login to the private channel, or its host may be down.
    const reload = () => {
      this.reloadAccount()
      this.server.marks.reload()
    }
    const poll = setTimer('silentChannel', reload, 60, false)
    background.reaction(
      () => messager.isLive,
      (isLive) => (isLive ? poll.destroy() : poll.run()),
      { fireImmediately: true },
    )
  }

  private afterLogin(isLoggedIn: boolean) {
    this.minuteTimer.destroy()
    if (!isLoggedIn) return
    this.server.settings.load()
    this.reloadAccount()
    this.minuteTimer.run()
  }

  /** Until the account's figures are known, they all read 0. */
  get hasFunds() {
    return this.server.money.isKnown
  }

  /** Until the user's settings are known, every contract has a leverage of 1 and isolated margin. */
  get hasSettings() {
    return this.server.settings.isKnown
  }

  /** Resolves when they are known, and rejects when they can't be loaded now. */
  needSettings() {
    return this.server.settings.need()
  }

  /** Whether the largest order that a form allows rests on what the servers have said. */
  hasLimits({ risk, flagPriceNum, marketPriceNum }: Deal) {
    const isOwnKnown = this.hasFunds && this.hasSettings && this.position.isKnown && this.order.isKnown
    const isAccountKnown = !Store.login || (isOwnKnown && !Number.isNaN(this.getCrossProfitLoss()))
    const arePricesKnown = this.hasLivePrices && Math.min(flagPriceNum, marketPriceNum) > 0
    return isAccountKnown && arePricesKnown && risk.list.length > 0
  }

  get funds() {
    return fundsOf(this.rawAssets ?? {})
  }

  get assets() {
    return { fund: this.funds, position: sumsByMarginType(this.position.data) }
  }

  getPositionOrderTotalValueByCode = (code: string) => ({
    position: this.position.getPositionTotalValueByCode(code),
    order: this.order.getOrderTotalValueByCode(code),
  })

  getCrossProfitLoss = () => this.assets.position.cross.profitLoss

  precisionTransfer(coin: string) {
    return coinDigits(coin.toUpperCase())
  }

  async updateAssets(rejectOnError = false): Promise<void> {
    if (!Store.login) return
    const { money } = this.server
    const loading = money.reload()
    await (rejectOnError ? money.need() : loading)
  }

  /** Undefined until the server has told them. */
  get rawAssets() {
    return this.server.rawAssets
  }

  /** Takes the account record of a frame. */
  setRawAssets(text: string, assets: RawAssets) {
    this.server.takeAssets(text, assets)
  }

  takeMarkPrice(frame: unknown) {
    this.server.takeMarkPrice(frame)
  }

  /** Whether the user has accepted the futures agreement. */
  get isAccept() {
    return this.server.isAccept
  }

  async updateAgreement(): Promise<void> {
    await this.server.agreement.reload()
  }

  /** Accepts the futures agreement. */
  async setAccept(): Promise<void> {
    if (this.isAccept) return
    Store.setLoading(true)
    try {
      await this.server.accept()
    } finally {
      Store.setLoading(false)
    }
  }

  /** Sets the user's leverage for the contract in use. It doesn't wait for the reloads that follow. */
  async setLeverage(leverage: number): Promise<void> {
    const { code } = this
    if (!code) return
    await this.server.changeSetting(code, { leverageLevel: leverage }, usd.pushLeverage(code, leverage))
    this.server.updateRiskDetail(leverage)
    this.position.setList()
  }

  async setMarginType(type: number): Promise<void> {
    const { code } = this
    const leverage = this.deal[code]?.risk.leverage ?? 1
    await this.server.changeSetting(code, { marginType: type }, usd.pushMarginType(code, type))
    this.server.updateRiskDetail(leverage)
  }

  transferFromSpotToPerp(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'CH', desWallet: 'PERPETUAL', currency: 'USDT', money })
  }

  transferFromPerpToSpot(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'PERPETUAL', desWallet: 'CH', currency: 'USDT', money })
  }

  // The user's lists

  async updatePositionAndCurrent(): Promise<void> {
    await this.position.setList()
  }

  async updateOrder(): Promise<void> {
    await this.order.setList()
  }

  /** Rows follow the live prices by themselves, so a reload is enough. */
  updatePositionAndRealTime() {
    this.updatePositionAndCurrent()
  }

  updateOrderAndRealTime() {
    this.updateOrder()
  }

  /** Loads the trade history's first page; with `keep`, the loaded rows stay and it loads the next page. */
  updateHistory(onError?: (message: string) => void, keep = false) {
    if (Store.login) this.history.initList(onError, keep)
  }

  updateTradeHistory(onError?: (message: string) => void) {
    this.updateHistory(onError, true)
  }

  updatePositionHistory(onError?: (message: string) => void) {
    if (Store.login) this.positionHistory.initList(onError)
  }

  /** Something has changed at the exchange: reloads the account's money, positions and orders. */
  updateOrderPosition() {
    this.server.reloadSoon()
  }

  updateMarginLeverage() {
    this.settingsSoon()
  }

  /** Loads the account's money, positions and orders anew. */
  reloadAccount() {
    return this.server.reloadAccount()
  }

  /** Gives the deal in use the newest record of the position that it edits. */
  private updateCurrentPosition() {
    const deal = this.deal[this.code]
    const listed = this.position.rawData.find(({ positionId }) => positionId === deal?.position.positionId)
    if (listed) deal?.updatePosition(listed)
  }

  /** The last event of the private channel. */
  get lastEvent() {
    return this.messager?.position
  }

  tell(notice: Notice, wait?: number) {
    this.notices.show(notice, wait)
  }

  /** Call it with the outcome of each order of the user's own. */
  noteOrder(isAccepted: boolean) {
    this.notices.noteOrder(isAccepted)
  }
}

addGetters(PERPETUAL, precisionGetters)
