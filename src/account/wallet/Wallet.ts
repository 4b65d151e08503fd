import { action, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { Brand } from '@/core/config/Brand'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { decimalOf } from '@/core/numbers/math'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type CoinRecord, coinRecord } from '../content/CoinRecord'
import { type Rates, rates } from './answers'
import { outgoingCoins } from './outgoingCoins'
import { WalletCoins } from './WalletCoins'

const cryptoKey = '_yv_crypto'
const fiatKey = '_yv_fiat'
const createRetry = 5000
const rateRetry = 3000
const fiatRateRetry = 500

const ratesAnswer = is.data(rates)

type QuoteRow = { baseCurrency?: string; price?: number | string }

/** The user's spot wallet: coins and balances, what they are worth, and the ways out. */
export class Wallet extends WalletCoins {
  /** The fiat currency in which values are shown. */
  fiat = 'CNY'
  /** The price of one USDT in CNY over the counter. */
  chippayFiatRate = { cnyusdt: 0 }
  /** The targets whose rates the coins and the fiat records have. */
  readonly obtainedRate = new Set<string>()
  readonly toFiatObtainedRate = new Set<string>()
  readonly withdrawCoin
  readonly withdrawCoin_passkey
  readonly transferCoin
  readonly transferCoin_passkey

  constructor(req: Req) {
    super(req)
    const requests = outgoingCoins(req)
    this.withdrawCoin = requests.withdrawCoin
    this.withdrawCoin_passkey = requests.withdrawCoin_passkey
    this.transferCoin = requests.transferCoin
    this.transferCoin_passkey = requests.transferCoin_passkey
    makeObservable(this, {
      fiat: observable,
      chippayFiatRate: observableRef,
      takeSpotPrices: action,
      setFiat: action,
      updateCrypto: action,
    })
    this.start()
  }

  getBrandObj() {
    return Brand
  }

  /** Loads every coin's price in `des`, for the coins or for the fiat records. Repeats until it has them. */
  async loadRate(des: string, isCrypto: boolean): Promise<void> {
    const obtained = isCrypto ? this.obtainedRate : this.toFiatObtainedRate
    if (obtained.has(des) || this.life.isOver) return
    try {
      const { data } = await this.req.connect({
        url: apiPaths.wallet.rate,
        data: { des },
        answer: ratesAnswer,
      })
      // Prices in a coin that totals are no longer told in would mix with those in the present one.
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

  /** Follows the spot market with the chosen fiat currency's prices, as soon as there are any. */
  async updateFiatRate(): Promise<void> {
    this.life.cancel('fiatRate')
    const { fiat } = this
    if (fiat !== 'USD' && fiat !== 'CNY') return
    await this.updateChippayFaitRate()
    // Whoever changes the currency asks again.
    if (this.life.isOver || fiat !== this.fiat) return
    const rates = this.spotRates(fiat === 'USD' ? 1 : this.chippayFiatRate.cnyusdt)
    if (Object.values(rates).some((rate) => Number(rate) > 0)) this.takeSpotRates(rates)
    else if (Store.login) this.life.later('fiatRate', fiatRateRetry, () => this.updateFiatRate())
  }

  /** Values the coins at the spot market's prices of this moment. The server's own rates come only once. */
  takeSpotPrices() {
    if (this.crypto === 'USDT') this.toObj.USDT?.mergeRates(this.spotRates(1))
    const usdtInFiat = { USD: 1, CNY: this.chippayFiatRate.cnyusdt }[this.fiat]
    if (usdtInFiat) this.takeSpotRates(this.spotRates(usdtInFiat))
  }

  setFiat(fiat: string) {
    if (fiat === this.fiat) return
    this.fiat = fiat
    this.toFiatObtainedRate.clear()
    this.updateChippayFaitRate()
    this.loadFiatRate()
  }

  /** The user's choice of fiat currency; one that can't be kept is not taken. */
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
      // So far it holds its own prices in other coins; from now on theirs in it are looked up there.
      coin.rate = {}
      this.obtainedRate.clear()
    }
    this.crypto = crypto
    this.loadRate(crypto, true)
    Storage.setItem(cryptoKey, crypto).catch(() => {})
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
    const list = await this.coinList()
    if (this.life.isOver) return
    if (!list.length) return this.life.later('create', createRetry, () => this.create())
    runInAction(() => this.takeCoins(list))
    // Rates that came before the records went nowhere.
    this.obtainedRate.clear()
    this.toFiatObtainedRate.clear()
    this.update()
    this.updateChippayFaitRate()
    this.loadRate(this.crypto, true)
    this.loadFiatRate()
    this.loadSettings()
  }

  /** The kept coin list; when it has expired or can't be read, the one the app shows. */
  private async coinList(): Promise<CoinRecord[]> {
    const kept = await Storage.getItem('_currency_')
      .then((text) => is.check(is.rows(coinRecord), JSON.parse(text ?? '[]')))
      .catch(() => [])
    return kept.length ? kept : Core.Launcher.app.currency.list
  }

  private spotRates(factor: number): Rates {
    const rows = (Store.dataSpot.spot ?? []) as QuoteRow[]
    const priced = rows.filter(({ baseCurrency, price }) => baseCurrency && Number(price) > 0)
    return Object.fromEntries(
      priced.map(({ baseCurrency, price }) => [baseCurrency, decimalOf(price).times(factor).toFixed()]),
    )
  }

  private takeSpotRates(rates: Rates) {
    const own = rates[this.fiat]
    const record = this.toFiat.find(({ code }) => code === this.fiat)
    record?.mergeRates(own === undefined ? rates : { [this.fiat]: own })
  }
}
