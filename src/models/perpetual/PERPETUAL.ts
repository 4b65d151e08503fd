import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { api } from '@/core/net/api/api'
import type { RawAssets } from '@/core/net/api/perpetualAnswers'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { byCode } from '../byCode'
import { addGetters, type Getters } from './addGetters'
import { Chart } from './Chart'
import { Data } from './Data'
import { Deal } from './deal/Deal'
import { AccountUpdates } from './engine/AccountUpdates'
import { fundsOf, sumsByMarginType } from './engine/assets'
import { ContractLoader } from './engine/ContractLoader'
import { ContractUpdates } from './engine/ContractUpdates'
import { followFeeds } from './engine/feeds'
import { Notices, type Toast, type Translate } from './engine/Notices'
import type { Notice } from './engine/positionEvents'
import { precisionGetters } from './engine/precisionGetters'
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

  private readonly contractUpdates = new ContractUpdates(this)
  private readonly accountUpdates = new AccountUpdates(this, this.contractUpdates)
  private readonly loader = new ContractLoader(this, this.contractUpdates, (codes) => this.finishStart(codes))
  private readonly subscriptions = new Subscriptions(this)
  private notices = new Notices()
  private isStarted = false
  private starting?: Promise<void>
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
    this.starting ??= this.loader.load(config)
    await this.starting
    return undefined
  }

  setContracts(items: Item[]) {
    this.forChart = items
    for (const item of items) this.total[item.code] = item
  }

  private finishStart(codes: string[]) {
    runInAction(() => this.createStores(codes))
    background.autorun(() => {
      for (const code of codes) this.contractUpdates.updateSysCoinPrecision(code)
    })
    this.contractUpdates.countdown.run()
    this.accountUpdates.followLogin()
    this.isStarted = true
    this.subscriptions.open()
    Store.initPerpetual()
    followFeeds(this, this.subscriptions.quotes!, this.subscriptions.messager!)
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
    this.contractUpdates.refresh()
    this.updateAssets()
    this.accountUpdates.loadSettings()
  }

  private choose(code: string, editMode: number | undefined, position?: object) {
    if (editMode === OPEN && code !== this.code) this.deal[this.code]?.resetOpen()
    this.setCode(code)
    const deal = this.deal[code]
    if (editMode === OPEN) deal?.updateOpenOrderEditValue()
    else deal?.updatePositionByEditMode(position, editMode!)
  }

  /** Calls `openTimer` for a screen, while the app is in front and until the returned function is called. */
  holdTimer() {
    return this.contractUpdates.holds.hold()
  }

  /** Sets whether the current contract is refreshed every minute. The last call wins. */
  openTimer(isOpen: boolean) {
    this.contractUpdates.isWatched = isOpen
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

  /** Until the account's figures are known, they all read 0. */
  get hasFunds() {
    return !!this.rawAssets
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
    try {
      const { data } = await usd.fetchSumFunds()
      this.takeAssets(data)
    } catch (error) {
      if (rejectOnError) throw error
    }
  }

  /** Takes an account record, also for the order form in use. */
  takeAssets(assets: RawAssets = {}) {
    this.setRawAssets(JSON.stringify(assets), assets)
    this.deal[this.code]?.updateAssets(this.rawAssets?.accounts?.USDT)
  }

  /** Accounts that the record doesn't have stay as they are. */
  setRawAssets(text: string, assets: RawAssets) {
    const { accounts } = assets.accounts?.USDT ? assets : (this.rawAssets ?? {})
    if (text !== this.raw) this.rawAssets = { ...this.rawAssets, ...assets, accounts }
    this.raw = text
  }

  /** Clears the balances, the agreement, and each contract's leverage and margin type. */
  forgetAccount() {
    this.raw = undefined
    this.rawAssets = undefined
    this.isAccept = true
    for (const item of this.forChart) item.setConfig({ setting: {} })
    for (const deal of Object.values(this.deal)) deal.forgetUser()
  }

  setIsAccept(isAccept: boolean) {
    this.isAccept = isAccept
  }

  async updateAgreement(): Promise<void> {
    if (!Store.login) return
    try {
      const { data } = await common.fetchAgreement()
      this.setIsAccept(data)
    } catch {
      // The user may have accepted already, so the agreement is not shown.
    }
  }

  /** Accepts the futures agreement. */
  async setAccept(): Promise<void> {
    if (this.isAccept) return
    Store.setLoading(true)
    try {
      await common.pushAgreement()
      this.setIsAccept(true)
    } finally {
      Store.setLoading(false)
    }
  }

  /** Sets the user's leverage for the contract in use. It doesn't wait for the reloads that follow. */
  async setLeverage(leverage: number): Promise<void> {
    if (!this.code) return
    await usd.pushLeverage(this.code, leverage)
    const loads = [
      this.accountUpdates.loadSetting(),
      this.contractUpdates.updateRiskDetail(leverage),
      this.position.setList(),
    ]
    Promise.all(loads).then(() => this.accountUpdates.updateCurrentPosition())
  }

  async setMarginType(type: number): Promise<void> {
    const leverage = this.deal[this.code]?.risk.leverage ?? 1
    await usd.pushMarginType(this.code, type)
    this.accountUpdates.loadSetting()
    this.contractUpdates.updateRiskDetail(leverage)
  }

  transferFromSpotToPerp(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'CH', desWallet: 'PERPETUAL', currency: 'USDT', money })
  }

  transferFromPerpToSpot(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'PERPETUAL', desWallet: 'CH', currency: 'USDT', money })
  }

  // The user's lists

  updatePositionAndCurrent() {
    return this.accountUpdates.loadPositions()
  }

  updateOrder() {
    return this.accountUpdates.loadOrders()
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

  updateOrderPosition() {
    this.accountUpdates.reloadListsSoon()
  }

  updateMarginLeverage() {
    this.accountUpdates.loadSettingsSoon()
  }

  tell(notice: Notice) {
    this.notices.show(notice)
  }
}

addGetters(PERPETUAL, precisionGetters)
