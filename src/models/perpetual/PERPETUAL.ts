import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
import type { RawAssets } from '@/core/net/api/perpetualAnswers'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { byCode } from '../byCode'
import { addGetters, type Getters } from './addGetters'
import { Chart } from './Chart'
import { Data } from './Data'
import { Deal } from './deal/Deal'
import { fundsOf, sumsByMarginType } from './engine/assets'
import { ContractInUse } from './engine/ContractInUse'
import { ContractLoader } from './engine/ContractLoader'
import { followFeeds } from './engine/feeds'
import { MarkPrices } from './engine/MarkPrices'
import { Notices, type Toast, type Translate } from './engine/Notices'
import type { Notice } from './engine/positionEvents'
import { precisionGetters } from './engine/precisionGetters'
import { Settings } from './engine/Settings'
import { Subscriptions } from './engine/Subscriptions'
import type { Item } from './Item'
import { History } from './lists/History'
import { Order } from './lists/Order'
import { Position } from './lists/Position'
import { PositionHistory } from './lists/PositionHistory'
import { OrderBook } from './OrderBook'
import { Turnover } from './Turnover'

const { common, usd } = api.perpetual
const { CLOSE, NONE, OPEN, POSITION } = PERPETURL.EDIT_MODE_TYPES

const isSignedIn = () => Store.login

type Choice = { code?: unknown; editMode?: number; position?: object }

/** The getters that `addGetters` adds below. */
export interface PERPETUAL extends Getters<typeof precisionGetters> {}

/** The perpetual futures of the app: the contracts by upper-case code, the user's account and lists. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `addGetters` adds the members of the interface
export class PERPETUAL extends Contract {
  /** The contract in use. */
  code = ''
  /**
   * Whether the user has accepted the futures agreement. True until the server responds, so that no prompt
   * shows.
   */
  isAccept = true
  /** The coin of coin-margined contracts; empty for those in USDT. */
  cryptoCoin = ''
  data?: Data = undefined
  deal: Record<string, Deal> = {}
  chart: Record<string, Chart> = {}
  depth: Record<string, OrderBook> = {}
  turnover: Record<string, Turnover> = {}
  /** Undefined until the server has told them. */
  rawAssets?: RawAssets = undefined
  /** Milliseconds to the next funding; negative once its time has passed. */
  fundRateCountdown = 0
  /** All contracts in the server's order. */
  forChart: Item[] = []
  readonly total = byCode<Item>()
  readonly position = new Position(this)
  readonly order = new Order(this)
  readonly history = new History(this)
  readonly positionHistory = new PositionHistory(this)

  private readonly subscriptions = new Subscriptions(this)
  private notices = new Notices()
  private isStarted = false

  // What only the servers know. Each loader also says which of their words is the newer one.
  readonly marks = new MarkPrices(this)
  private readonly contracts = new ContractLoader({
    onListed: (items) => this.setContracts(items),
    onConfigured: () => this.finishStart(),
  })
  private readonly contractInUse = new ContractInUse(this, this.marks)
  private readonly settings = new Settings(this, () => this.updateOrderPosition())
  private readonly money = new Loader({
    ask: () => usd.fetchSumFunds(),
    take: ({ data }) => this.setRawAssets(JSON.stringify(data), data),
    isWanted: isSignedIn,
  })
  private readonly agreement = new Loader({
    ask: () => common.fetchAgreement(),
    take: ({ data }) => this.setIsAccept(data),
    isWanted: isSignedIn,
  })
  // Many calls in a short time cause only one reload.
  private readonly reloadSoon = setDelay('orderPosition', () => this.reloadAccount(), 0.1)
  private readonly settingsSoon = setDelay('marginLeverage', () => this.settings.loader.reload(), 0.1)
  private readonly loginSoon = setDelay('timer', (isLoggedIn: boolean) => this.afterLogin(isLoggedIn), 0.5)
  /** The last account record as text, to notice a repeated one. */
  private raw?: string

  constructor(url: string, name: string, req: Req) {
    super(url, name, req)
    makeObservable(this, {
      code: observable,
      isAccept: observable,
      cryptoCoin: observable,
      data: observableRef,
      deal: observableRef,
      chart: observableRef,
      depth: observableRef,
      turnover: observableRef,
      rawAssets: observableRef,
      fundRateCountdown: observable,
      funds: computed,
      assets: computed,
      setCode: action,
      setIsAccept: action,
      setCryptoCoin: action,
      setFundRateCountdown: action,
      setRawAssets: action,
      forgetAccount: action,
    })
    // From the beginning: the account can be known before the contracts are. A session may also end without a logout,
    // and the next user must not see this one's money and lists.
    background.reaction(
      () => Store.login,
      (isLoggedIn) => isLoggedIn || this.forgetAccount(),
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
    this.subscriptions.quotes = quotes
    this.subscriptions.messager = messager
    this.notices = new Notices(toastMsgShow, toastWithIcon, t)
    await this.init(config)
    if (!this.contracts.list.isKnown) await this.contracts.list.load()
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
      for (const code of codes) this.contractInUse.updateSysCoinPrecision(code)
    })
    this.marks.all.load()
    this.marks.countdown.run()
    this.contractInUse.refresh()
    this.isStarted = true
    this.subscriptions.open()
    Store.initPerpetual()
    const { quotes, messager } = this.subscriptions
    followFeeds(this, quotes!, messager!)
    this.followAccount(messager!)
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
    this.turnover = forEachContract(() => new Turnover())
  }

  // The contract in use

  get isUsd() {
    return !this.cryptoCoin
  }

  setCode(code: string) {
    if (code !== this.code) this.contractInUse.change()
    this.code = code
  }

  setCryptoCoin(coin = '') {
    this.cryptoCoin = coin.toUpperCase()
  }

  setFundRateCountdown(countdown: number) {
    this.fundRateCountdown = countdown
  }

  /** Chooses the contract in use, and what its order form edits. */
  setConfigData({ code, editMode, position }: Choice) {
    const needsCode = editMode === OPEN || editMode === POSITION || editMode === CLOSE
    if (needsCode && (typeof code !== 'string' || !code)) return
    if (editMode === NONE) this.setCode('')
    if (needsCode) this.choose(code as string, editMode, position)
    this.contractInUse.refresh()
    this.money.load()
    this.settings.loader.load()
  }

  private choose(code: string, editMode: number | undefined, position?: object) {
    if (editMode === OPEN && code !== this.code) this.deal[this.code]?.resetOpen()
    this.setCode(code)
    const deal = this.deal[code]
    if (editMode === OPEN) {
      this.settings.restore(code)
      deal?.updateOpenOrderEditValue()
    } else deal?.updatePositionByEditMode(position, editMode!)
  }

  /** Calls `openTimer` for a screen, while the app is in front and until the returned function is called. */
  holdTimer() {
    return this.contractInUse.holds.hold()
  }

  /** Sets whether the current contract is refreshed every minute. The last call wins. */
  openTimer(isOpen: boolean) {
    this.contractInUse.isWatched = isOpen
  }

  // Subscriptions

  /** The quote rows of all contracts, for as long as any key is subscribed. */
  startData(key: string) {
    return this.subscriptions.startData(key)
  }

  endData(key: string) {
    return this.subscriptions.endData(key)
  }

  /** One contract's quote card, depth and trades. */
  startChart(code: string) {
    return this.subscriptions.startChart(code)
  }

  endChart(code: string) {
    return this.subscriptions.endChart(code)
  }

  /** The mark prices of all contracts. */
  startInfo(key = '') {
    return this.subscriptions.startInfo(key)
  }

  endInfo(key = '') {
    return this.subscriptions.endInfo(key)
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
      this.marks.all.reload()
    }
    const poll = setTimer('silentChannel', reload, 60, false)
    background.reaction(
      () => messager.isLive,
      (isLive) => (isLive ? poll.destroy() : poll.run()),
      { fireImmediately: true },
    )
  }

  private afterLogin(isLoggedIn: boolean) {
    const { minuteTimer } = this.contractInUse
    minuteTimer.destroy()
    if (!isLoggedIn) return
    this.settings.loader.load()
    this.reloadAccount()
    minuteTimer.run()
  }

  /** Until the account's figures are known, they all read 0. */
  get hasFunds() {
    return this.money.isKnown
  }

  /** Until the user's settings are known, every contract has a leverage of 1 and isolated margin. */
  get hasSettings() {
    return this.settings.loader.isKnown
  }

  /** Resolves when they are known, and rejects when they can't be loaded now. */
  needSettings() {
    return this.settings.loader.need()
  }

  /** Whether the largest order that a form allows rests on what the servers have said. */
  hasLimits({ risk, flagPriceNum }: Deal) {
    const isOwnKnown = this.hasFunds && this.hasSettings && this.position.isKnown && this.order.isKnown
    const isAccountKnown = !Store.login || (isOwnKnown && !Number.isNaN(this.getCrossProfitLoss()))
    return isAccountKnown && risk.list.length > 0 && flagPriceNum > 0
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
    const loading = this.money.reload()
    await (rejectOnError ? this.money.need() : loading)
  }

  /** Takes the account record of a frame, which is newer than an answer under way. */
  takeAssets(assets: RawAssets = {}) {
    this.setRawAssets(JSON.stringify(assets), assets)
    if (assets.accounts?.USDT) this.money.know()
  }

  /** Accounts that the record doesn't have stay as they are. */
  setRawAssets(text: string, assets: RawAssets) {
    const { accounts } = assets.accounts?.USDT ? assets : (this.rawAssets ?? {})
    if (text !== this.raw) this.rawAssets = { ...this.rawAssets, ...assets, accounts }
    this.raw = text
  }

  /** Clears the balances, the agreement, the lists, and each contract's leverage and margin type. */
  forgetAccount() {
    this.raw = undefined
    this.rawAssets = undefined
    this.isAccept = true
    for (const loader of [this.money, this.agreement, this.settings.loader]) loader.forget()
    for (const list of [this.position, this.order]) list.clear()
    for (const history of [this.history, this.positionHistory]) history.reset()
    for (const item of this.forChart) item.setConfig({ setting: {} })
    for (const deal of Object.values(this.deal)) deal.forgetUser()
  }

  setIsAccept(isAccept: boolean) {
    this.isAccept = isAccept
  }

  async updateAgreement(): Promise<void> {
    await this.agreement.reload()
  }

  /** Accepts the futures agreement. */
  async setAccept(): Promise<void> {
    if (this.isAccept) return
    Store.setLoading(true)
    try {
      await common.pushAgreement()
      this.setIsAccept(true)
      this.agreement.know()
    } finally {
      Store.setLoading(false)
    }
  }

  /** Sets the user's leverage for the contract in use. It doesn't wait for the reloads that follow. */
  async setLeverage(leverage: number): Promise<void> {
    const { code } = this
    if (!code) return
    await this.settings.change(code, { leverageLevel: leverage }, usd.pushLeverage(code, leverage))
    this.contractInUse.updateRiskDetail(leverage)
    this.position.setList()
  }

  async setMarginType(type: number): Promise<void> {
    const { code } = this
    const leverage = this.deal[code]?.risk.leverage ?? 1
    await this.settings.change(code, { marginType: type }, usd.pushMarginType(code, type))
    this.contractInUse.updateRiskDetail(leverage)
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
    this.reloadSoon()
  }

  updateMarginLeverage() {
    this.settingsSoon()
  }

  /** Loads the account's money, positions and orders anew. */
  reloadAccount() {
    this.contractInUse.tiers.load()
    return Promise.all([this.money.reload(), this.position.setList(), this.order.setList()])
  }

  /** Gives the deal in use the newest record of the position that it edits. */
  private updateCurrentPosition() {
    const deal = this.deal[this.code]
    const listed = this.position.rawData.find(({ positionId }) => positionId === deal?.position.positionId)
    if (listed) deal?.updatePosition(listed)
  }

  /** The last event of the private channel. */
  get lastEvent() {
    return this.subscriptions.messager?.position
  }

  tell(notice: Notice, wait?: number) {
    this.notices.show(notice, wait)
  }
}

addGetters(PERPETUAL, precisionGetters)
