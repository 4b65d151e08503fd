import { action, computed, makeObservable, observable, observableRef, runInAction, when } from 'mobx'
import { Core } from '@/core/Core'
import { Brand } from '@/core/config/Brand'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import type { CoinRecord } from '../content/CoinRecord'
import { type Balances, balanceList, type Rates, rates, transferLimit } from './answers'
import { CoinPermissions } from './CoinPermissions'
import type { Currency } from './Currency'
import { hasSpotPrices, readCoinList, recordsOf, spotRates, totalIn } from './coinRecords'
import * as history from './historyRequests'
import { freeMoney, marginEngine, ofAccount } from './marginAccount'
import * as figures from './marginFigures'
import { outgoingCoins } from './outgoingCoins'

const paths = apiPaths.wallet
const cryptoKey = '_yv_crypto'
const fiatKey = '_yv_fiat'
const period = 60000

const ratesAnswer = is.data(is.filled(rates))
const noBalances: Balances[] = []
/** What the user has of a coin that the balance list leaves out. */
const nothing = { money: 0, frozen: 0, game: 0, eagle: 0, lucky: 0, prize: 0 }

/** The user's wallet: coins, balances and their value, the margin account's figures, and the histories. */
export class Wallet {
  /** The coin in which totals are shown. */
  crypto = 'USDT'
  toFiat: Currency[] = []
  toCrypto: Currency[] = []
  /** The records of the coin list by code. */
  toObj: Record<string, Currency> = {}
  /** The fiat currency in which values are shown. */
  fiat = 'CNY'
  readonly withdrawCoin
  readonly withdrawCoin_passkey
  readonly transferCoin
  readonly transferCoin_passkey
  /** Whether it is known which coins can be deposited, withdrawn and sent. */
  readonly permissions: CoinPermissions
  private readonly life = new Lifetime()
  private readonly coins = new Loader({
    ask: readCoinList,
    take: (list) => this.create(list),
    life: this.life,
  })
  private readonly balances = new Loader({
    ask: () => this.req.connect({ url: paths.assets, answer: is.data(balanceList) }),
    take: ({ data }) => this.showBalances(data),
    isWanted: () => Store.login,
    life: this.life,
  })
  private readonly coinRates = this.ratesIn(
    () => this.crypto,
    () => this.toCrypto,
  )
  private readonly fiatRates = this.ratesIn(
    () => this.fiat,
    () => this.toFiat,
  )
  /** The payment provider's price of one USDT in CNY. */
  private readonly counterRate = new Loader({
    async ask() {
      const { sellPrice } = await Core.Launcher.user.payment!.fetchChippayRate()
      if (!sellPrice) throw new Error('No price yet')
      return sellPrice
    },
    isWanted: () => this.fiat === 'CNY' && !!Core.Launcher.user.payment,
    life: this.life,
  })
  private stopWaitingForPrices = () => {}

  constructor(private readonly req: Req) {
    this.permissions = new CoinPermissions(req, this.life, () => this.toObj)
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
      totalCoin: computed,
      isTotalKnown: computed,
      fiat: observable,
      takeSpotPrices: action,
      setFiat: action,
      updateCrypto: action,
    })
    this.life.keep(() => this.stopWaitingForPrices())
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

  /** The balances as the server sent them, also those of coins without a record. */
  get userAssetList() {
    return this.balances.value?.data ?? noBalances
  }

  /** Without the coin list no coin could show its balance. */
  get balancesState(): 'loading' | 'loaded' | 'failed' {
    const { coins, balances } = this
    if (coins.isKnown && balances.isKnown) return 'loaded'
    return coins.hasFailed || balances.hasFailed ? 'failed' : 'loading'
  }

  /** Whether the balances are known, and the prices in the coin of the total. Until then the total is 0. */
  get isTotalKnown() {
    return this.coinRates.isKnown && this.balances.isKnown
  }

  /** The value of all balances. A coin without a price or a readable balance adds nothing. */
  get totalCoin(): string | number {
    const unit = this.toObj[this.crypto]
    return unit && this.isTotalKnown ? totalIn(unit, [...this.toFiat, ...this.toCrypto]) : 0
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
    this.life.cancel('update')
    if (!this.coins.isKnown) this.coins.load()
    await this.balances.reload()
    if (!once && Store.login) this.life.later('update', period, () => this.update())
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
    await this.update()
  }

  private create(list: CoinRecord[]) {
    Object.assign(this, recordsOf(list, this.req))
    if (this.balances.isKnown) this.showBalances(this.userAssetList)
    this.coinRates.load()
    this.fiatRates.load()
    this.counterRate.load()
    this.permissions.load()
  }

  private showBalances(list: Balances[]) {
    const balances = new Map(list.map((entry) => [entry.currency, entry]))
    for (const coin of Object.values(this.toObj)) {
      const held = balances.get(coin.code)
      if (!held) coin.update(nothing)
      // A balance that can't be read stays as it was.
      else if (held.money !== undefined) coin.update(held, true)
    }
  }

  // Rates

  /** The quote currencies whose rates are known: those of the coins, and those of the fiat records. */
  get obtainedRate() {
    return new Set(this.coinRates.isKnown ? [this.crypto] : [])
  }

  get toFiatObtainedRate() {
    return new Set(this.fiatRates.isKnown ? [this.fiat] : [])
  }

  /** The price of one USDT in CNY over the counter; 0 while it is unknown. */
  get chippayFiatRate() {
    return { cnyusdt: this.counterRate.value ?? 0 }
  }

  /** Loads every coin's price in `des`, the coin of the totals or the chosen fiat currency, unless it is known. */
  async loadRate(des: string, isCrypto: boolean): Promise<void> {
    const [chosen, rates] = isCrypto ? [this.crypto, this.coinRates] : [this.fiat, this.fiatRates]
    if (des === chosen && !rates.isKnown) await rates.load()
  }

  loadFiatRate() {
    return this.loadRate(this.fiat, false)
  }

  updateChippayFaitRate() {
    return this.counterRate.load()
  }

  /** Reads the coins' prices in the chosen fiat currency from the spot market, as soon as it has any. */
  async updateFiatRate(): Promise<void> {
    this.stopWaitingForPrices()
    this.stopWaitingForPrices = when(
      () => !!this.usdtInFiat && hasSpotPrices(),
      () => this.takeSpotPrices(),
    )
    await this.updateChippayFaitRate()
  }

  /** Values the coins at the spot market's prices of this moment. The server's own rates come only once. */
  takeSpotPrices() {
    if (this.crypto === 'USDT') this.toObj.USDT?.mergeRates(spotRates(1))
    if (this.usdtInFiat) this.takeSpotRates(spotRates(this.usdtInFiat))
  }

  setFiat(fiat: string) {
    if (fiat === this.fiat) return
    this.fiat = fiat
    this.fiatRates.forget()
    this.fiatRates.load()
    this.updateChippayFaitRate()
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
      this.coinRates.forget()
    }
    this.crypto = crypto
    this.loadRate(crypto, true)
    Storage.setItem(cryptoKey, crypto).catch(() => {})
  }

  /** Loads every coin's price in one currency into the records. */
  private ratesIn(currency: () => string, records: () => Currency[]) {
    return new Loader({
      ask: () => this.req.connect({ url: paths.rate, data: { des: currency() }, answer: ratesAnswer }),
      take: ({ data }) => {
        for (const record of records()) record.updateRates(currency(), data)
      },
      isWanted: () => records().length > 0,
      life: this.life,
    })
  }

  /** The price of one USDT in the chosen fiat currency, if it is known. */
  private get usdtInFiat() {
    return { USD: 1, CNY: this.counterRate.value }[this.fiat]
  }

  private takeSpotRates(rates: Rates) {
    const own = rates[this.fiat]
    const record = this.toFiat.find(({ code }) => code === this.fiat)
    record?.mergeRates(own === undefined ? rates : { [this.fiat]: own })
  }

  // The margin account, calculated from the engine's lists on each call. Figures are undefined while it is unknown.

  /** The free balance, of the simulated account while the demo screens are open. */
  get money() {
    return freeMoney() ?? 0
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
    return ofAccount(figures.frozen)
  }

  getContractPL() {
    return ofAccount(figures.profit)
  }

  getContractTotal() {
    return ofAccount(figures.equity)
  }

  getMarginRatio() {
    return ofAccount(figures.marginRatio)
  }

  /** Order forms cap their amounts by it, so it doesn't wait for the positions. */
  getAvailableContractMoney() {
    const money = freeMoney()
    if (money === undefined) return undefined
    return figures.available({ money, positions: this.position.list }, this.sysPriceCoinPrecision)
  }

  // Demo money is never shown or offered as the user's own: the next three read only the live account.

  getContractTotalSeparately() {
    return ofAccount(figures.separateTotals, false)
  }

  getLiveMarginRatio() {
    return ofAccount(figures.marginRatio, false)
  }

  getContractTransferAmount() {
    return ofAccount((account) => figures.transferable(account, this.sysPriceCoinPrecision), false)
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
