import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { Brand } from '@/core/config/Brand'
import { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type Balances, balanceList, type Rates, rates, transferLimit } from './answers'
import { CoinPermissions } from './CoinPermissions'
import type { Currency } from './Currency'
import { readCoinList, recordsOf, spotRates, totalIn } from './coinRecords'
import * as history from './historyRequests'
import { freeMoney, marginAccount, marginEngine } from './marginAccount'
import * as figures from './marginFigures'
import { outgoingCoins } from './outgoingCoins'

const paths = apiPaths.wallet
const cryptoKey = '_yv_crypto'
const fiatKey = '_yv_fiat'
const period = 60000
const createRetry = 5000
const rateRetry = 3000
const fiatRateRetry = 500

const ratesAnswer = is.data(is.filled(rates))

/** The user's wallet: coins, balances and their value, the margin account's figures, and the histories. */
export class Wallet {
  /** The coin in which totals are shown. */
  crypto = 'USDT'
  toFiat: Currency[] = []
  toCrypto: Currency[] = []
  /** The records of the coin list by code. */
  toObj: Record<string, Currency> = {}
  /** The balances as the server sent them, also those of coins without a record. */
  userAssetList: Balances[] = []
  /** The state of the first load. Before it is loaded, a balance of 0 only means "unknown". */
  balancesState: 'loading' | 'loaded' | 'failed' = 'loading'
  /** The fiat currency in which values are shown. */
  fiat = 'CNY'
  /** The price of one USDT in CNY over the counter. */
  chippayFiatRate = { cnyusdt: 0 }
  /** The quote currencies whose rates are loaded: into the coins' records, and into the fiat records. */
  readonly obtainedRate = new Set<string>()
  readonly toFiatObtainedRate = new Set<string>()
  readonly withdrawCoin
  readonly withdrawCoin_passkey
  readonly transferCoin
  readonly transferCoin_passkey
  private readonly life = new Lifetime()
  private readonly permissions: CoinPermissions
  private updating = false
  private isOutdated = false

  constructor(private readonly req: Req) {
    this.permissions = new CoinPermissions(req, this.life)
    const requests = outgoingCoins(req)
    this.withdrawCoin = requests.withdrawCoin
    this.withdrawCoin_passkey = requests.withdrawCoin_passkey
    this.transferCoin = requests.transferCoin
    this.transferCoin_passkey = requests.transferCoin_passkey
    makeObservable(this, {
      crypto: observable,
      toFiat: observableRef,
      toCrypto: observableRef,
      toObj: observableRef,
      userAssetList: observableRef,
      balancesState: observable,
      totalCoin: computed,
      fiat: observable,
      chippayFiatRate: observableRef,
      takeSpotPrices: action,
      setFiat: action,
      updateCrypto: action,
    })
    this.start()
  }

  /** Stops its timers; late responses are ignored. */
  dispose() {
    this.life.end()
  }

  getBrandObj() {
    return Brand
  }

  // Coins and balances

  get totalCoin(): string | number {
    const unit = this.toObj[this.crypto]
    return unit ? totalIn(unit, [...this.toFiat, ...this.toCrypto]) : 0
  }

  /** The record of a coin. For an unknown code it returns an error text in place of the record. */
  getCryptoWithCode(code: string): Currency | undefined {
    if (!code) return undefined
    const found = this.toCrypto.find((coin) => coin.code === code)
    return found ?? ('没有符合的currency' as unknown as Currency)
  }

  getCurrencyObj(code: string): Currency | undefined {
    return this.toObj[code]
  }

  /** Loads the balances; without `once`, again every minute. */
  async update(once = false): Promise<void> {
    if (!Store.login) this.life.cancel('update')
    if (!Store.login || this.life.isOver) return
    // A load that is running may have started before the change that the caller wants to see: load again after it.
    this.isOutdated = true
    if (this.updating) return
    this.life.cancel('update')
    this.updating = true
    while (this.isOutdated && Store.login && !this.life.isOver) {
      this.isOutdated = false
      await this.loadBalances().catch(() => this.noteFailure())
    }
    this.updating = false
    if (!once) this.life.later('update', period, () => this.update())
  }

  async transferFromSpotToContract(money: number | string): Promise<void> {
    await this.req.connect({ url: paths.transferFromSpotToContract, data: { money } })
    this.update(true)
  }

  async transferFromContractToSpot(money: number | string): Promise<void> {
    await this.req.connect({ url: paths.transferFromContractToSpot, data: { money } })
    this.update(true)
  }

  /** The smallest and the largest amount that can be sent to another user. */
  getTransferLimit(currency: string) {
    return this.req.connect({
      url: paths.limit,
      data: { type: 'transfer', currency },
      answer: transferLimit,
    })
  }

  private async start() {
    const read = (key: string) => Storage.getItem(key).catch(() => null)
    const [crypto, fiat] = await Promise.all([read(cryptoKey), read(fiatKey)])
    runInAction(() => {
      this.crypto = crypto || 'USDT'
      this.fiat = fiat || 'CNY'
    })
    await this.create()
  }

  private async create(): Promise<void> {
    const list = await readCoinList()
    if (this.life.isOver) return
    if (!list.length) return this.life.later('create', createRetry, () => this.create())
    runInAction(() => Object.assign(this, recordsOf(list, this.req)))
    // Rates that arrived before these records existed were not stored.
    this.obtainedRate.clear()
    this.toFiatObtainedRate.clear()
    this.update()
    this.updateChippayFaitRate()
    this.loadRate(this.crypto, true)
    this.loadFiatRate()
    this.permissions.load(this.toObj)
  }

  private noteFailure() {
    runInAction(() => {
      if (this.balancesState === 'loading') this.balancesState = 'failed'
    })
  }

  private async loadBalances() {
    const { data } = await this.req.connect({ url: paths.assets, answer: is.data(balanceList) })
    if (this.life.isOver) return
    const listed = new Set(data.map(({ currency }) => currency))
    runInAction(() => {
      this.userAssetList = data
      // Before the coin list has come, no coin could show its balance.
      if (this.toCrypto.length) this.balancesState = 'loaded'
      for (const balances of data) {
        if (balances.money !== undefined) this.toObj[balances.currency]?.update(balances, true)
      }
      for (const coin of Object.values(this.toObj)) if (!listed.has(coin.code)) coin.noteAbsence()
    })
  }

  // Rates

  /** Loads every coin's price in `des`, for the coins or for the fiat records. Retries until it succeeds. */
  async loadRate(des: string, isCrypto: boolean): Promise<void> {
    const obtained = isCrypto ? this.obtainedRate : this.toFiatObtainedRate
    if (obtained.has(des) || this.life.isOver) return
    try {
      const { data } = await this.req.connect({
        url: paths.rate,
        data: { des },
        answer: ratesAnswer,
      })
      // The user has chosen another coin for the totals meanwhile: prices in the old one must not be stored.
      if (this.life.isOver || (isCrypto && des !== this.crypto)) return
      runInAction(() => {
        for (const coin of isCrypto ? this.toCrypto : this.toFiat) coin.updateRates(des, data)
      })
      obtained.add(des)
    } catch {
      this.life.later(`rate ${isCrypto} ${des}`, rateRetry, () => this.loadRate(des, isCrypto))
    }
  }

  loadFiatRate() {
    return this.loadRate(this.fiat, false)
  }

  async updateChippayFaitRate(): Promise<void> {
    const { payment } = Core.Launcher.user
    if (this.fiat !== 'CNY' || !payment) return
    const answer = await payment.fetchChippayRate().catch(() => undefined)
    if (!answer || this.life.isOver) return
    runInAction(() => {
      this.chippayFiatRate = { cnyusdt: answer.sellPrice }
    })
  }

  /** Reads the coins' prices in the chosen fiat currency from the spot market, as soon as it has any. */
  async updateFiatRate(): Promise<void> {
    this.life.cancel('fiatRate')
    const { fiat } = this
    if (fiat !== 'USD' && fiat !== 'CNY') return
    await this.updateChippayFaitRate()
    // A change of the currency makes its own call.
    if (this.life.isOver || fiat !== this.fiat) return
    const rates = spotRates(fiat === 'USD' ? 1 : this.chippayFiatRate.cnyusdt)
    if (Object.values(rates).some((rate) => Number(rate) > 0)) this.takeSpotRates(rates)
    else if (Store.login) this.life.later('fiatRate', fiatRateRetry, () => this.updateFiatRate())
  }

  /** Values the coins at the spot market's prices of this moment. The server's own rates come only once. */
  takeSpotPrices() {
    if (this.crypto === 'USDT') this.toObj.USDT?.mergeRates(spotRates(1))
    const usdtInFiat = { USD: 1, CNY: this.chippayFiatRate.cnyusdt }[this.fiat]
    if (usdtInFiat) this.takeSpotRates(spotRates(usdtInFiat))
  }

  setFiat(fiat: string) {
    if (fiat === this.fiat) return
    this.fiat = fiat
    this.toFiatObtainedRate.clear()
    this.updateChippayFaitRate()
    this.loadFiatRate()
  }

  /** The user's choice of fiat currency; it applies only once it is stored. */
  async updateFiat(fiat: string): Promise<void> {
    try {
      await Storage.setItem(fiatKey, fiat)
    } catch {
      return
    }
    this.setFiat(fiat)
    this.update()
  }

  updateCrypto(crypto: string) {
    const coin = this.toCrypto.find(({ code }) => code === crypto)
    if (!coin) return
    if (crypto !== this.crypto) {
      // Until now `rate` held this coin's price in other coins. From now on it holds their prices in this coin.
      coin.rate = {}
      this.obtainedRate.clear()
    }
    this.crypto = crypto
    this.loadRate(crypto, true)
    Storage.setItem(cryptoKey, crypto).catch(() => {})
  }

  private takeSpotRates(rates: Rates) {
    const own = rates[this.fiat]
    const record = this.toFiat.find(({ code }) => code === this.fiat)
    record?.mergeRates(own === undefined ? rates : { [this.fiat]: own })
  }

  // The margin account, calculated from the engine's lists on each call

  /** The free balance, of the simulated account while the demo screens are open. */
  get money() {
    return freeMoney()
  }

  get position() {
    return marginEngine().position
  }

  get order() {
    return marginEngine().order
  }

  /** The decimals of USDT. */
  get sysPriceCoinPrecision(): number {
    return Core.Launcher.app.currency.obj.USDT?.scale ?? 0
  }

  getContractFrozen() {
    return figures.frozen(marginAccount())
  }

  getContractPL() {
    return figures.profit(marginAccount())
  }

  getContractTotal() {
    return figures.equity(marginAccount())
  }

  getMarginRatio() {
    return figures.marginRatio(marginAccount())
  }

  getAvailableContractMoney() {
    return figures.available(marginAccount(), this.sysPriceCoinPrecision)
  }

  // Demo money is never shown or offered as the user's own: the next three read only the live account.

  getContractTotalSeparately() {
    return figures.separateTotals(marginAccount(false))
  }

  getLiveMarginRatio() {
    return figures.marginRatio(marginAccount(false))
  }

  getContractTransferAmount() {
    return figures.transferable(marginAccount(false), this.sysPriceCoinPrecision)
  }

  // Histories, page by page

  getContractFundHistory(query: history.PeriodQuery = {}) {
    return history.byPeriod(this.req, paths.marginAssets, query)
  }

  getContractFundTransferHistory(query: history.PeriodQuery = {}) {
    return history.byPeriod(this.req, paths.marginTransferAssets, query)
  }

  getContractFundBonusHistory(query: history.PeriodQuery = {}) {
    return history.byPeriod(this.req, paths.marginBonusHistory, query)
  }

  getSpotFundHistory(query: history.PeriodQuery = {}) {
    return history.byPeriod(this.req, paths.spotFundHistory, query)
  }

  getSpotTransferFundHistory(query: history.PeriodQuery = {}) {
    return history.byPeriod(this.req, paths.spotTransferFundHistory, query)
  }

  getSpotWalletDepositHistory(query: history.Paging = {}) {
    return history.byPage(this.req, paths.spotWalletDepositHistory, query)
  }

  getSpotWalletWithdrawHistory(query: history.Paging = {}) {
    return history.byPage(this.req, paths.spotWalletWithdrawHistory, query)
  }

  /** The fund records of one kind: 5 for trades with other users, 7 for binary options. */
  getSpotFundsHistory(query: history.FundQuery = {}) {
    return history.funds(this.req, query)
  }

  /** A coin's deposits and withdrawals. */
  getDepositWithdrawHistory(query: history.CoinQuery = {}, isQuiet = false) {
    return history.coinMovements(this.req, query, isQuiet)
  }

  getFiatDepositWithdrawHistory(query: history.FiatQuery = {}) {
    return history.fiatMovements(this.req, query)
  }

  /** What was sent to other users and received from them. */
  getExchangeHistory(query: history.SendQuery = {}) {
    return history.sends(this.req, query)
  }
}
