import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { numRoundToStr } from '@/core/numbers/format'
import { decimalOf, math } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import type { CoinRecord } from '../content/CoinRecord'
import { Lifetime } from '../Lifetime'
import { Lock } from '../Lock'
import { type Balances, balances, transferLimit } from './answers'
import { Currency } from './Currency'
import { WalletMargin } from './WalletMargin'

const { wallet } = apiPaths
const period = 60000
const settingRetry = 100000

type Setting = { request: Lock<[], { data: string[] }>; allow: (coin: Currency) => void }

/** The user's coins: a record for each, its balances and what the user may do with it. */
export class WalletCoins extends WalletMargin {
  /** The coin in which totals are told. */
  crypto = 'USDT'
  toFiat: Currency[] = []
  toCrypto: Currency[] = []
  /** The records of the coin list by code. */
  toObj: Record<string, Currency> = {}
  /** The balances as the server sent them, also those of coins without a record. */
  userAssetList: Balances[] = []
  /** Of the first load: until it is in, a balance of 0 says nothing. */
  balancesState: 'loading' | 'loaded' | 'failed' = 'loading'
  protected readonly life = new Lifetime()
  private updating = false
  private isOutdated = false
  private readonly settings: Record<string, Setting>

  constructor(req: Req) {
    super(req)
    const listedAt = (url: string) =>
      new Lock({
        func: () => req.connect({ url, answer: is.data(is.rows(is.key)) }),
        cache: true,
        round: 300,
      })
    this.settings = {
      recharge: { request: listedAt(wallet.settingRecharge), allow: (coin) => coin.updateRechargeAble() },
      withdraw: { request: listedAt(wallet.settingWithdraw), allow: (coin) => coin.updateWithdrawAble() },
      transfer: { request: listedAt(wallet.settingTransfer), allow: (coin) => coin.updateTransferAble() },
    }
    makeObservable(this, {
      crypto: observable,
      toFiat: observableRef,
      toCrypto: observableRef,
      toObj: observableRef,
      userAssetList: observableRef,
      balancesState: observable,
      totalCoin: computed,
    })
  }

  /** Ends its timers; late answers change nothing any more. */
  dispose() {
    this.life.end()
  }

  /** All balances in the valuation coin, cut to its digits. */
  get totalCoin(): string | number {
    const own = this.toObj[this.crypto]
    if (!own) return 0
    const total = [...this.toFiat, ...this.toCrypto].reduce((sum, { code, money }) => {
      const price = code === this.crypto ? 1 : own.rate[code]
      return sum.plus(decimalOf(money).times(decimalOf(price)))
    }, new math(0))
    return numRoundToStr(total, '0', own.scale)
  }

  /** The record of a coin. An unknown code is answered with a text, on which callers run into their own failure. */
  getCryptoWithCode(code: string): Currency | undefined {
    if (!code) return undefined
    const found = this.toCrypto.find((coin) => coin.code === code)
    return found ?? ('没有符合的currency' as unknown as Currency)
  }

  getCurrencyObj(code: string): Currency | undefined {
    return this.toObj[code]
  }

  /** Loads the balances; unless it is for `once`, again every minute. */
  async update(once = false): Promise<void> {
    if (!Store.login) this.life.cancel('update')
    if (!Store.login || this.life.isOver) return
    // The load under way may have left before the order that somebody now wants to see in the balances.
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
    await this.req.connect({ url: wallet.transferFromSpotToContract, data: { money } })
    this.update(true)
  }

  async transferFromContractToSpot(money: number | string): Promise<void> {
    await this.req.connect({ url: wallet.transferFromContractToSpot, data: { money } })
    this.update(true)
  }

  /** The smallest and the largest amount that can be sent to another user. */
  getTransferLimit(currency: string) {
    return this.req.connect({
      url: wallet.limit,
      data: { type: 'transfer', currency },
      answer: transferLimit,
    })
  }

  /** Makes the records. Fiat values need dollars and yuan also when the list has none. */
  protected takeCoins(list: CoinRecord[]) {
    const coins = list.map((record) => ({
      isFiat: !!record.fiatTender,
      coin: new Currency(record, this.req),
    }))
    const fiat = coins.filter(({ isFiat }) => isFiat).map(({ coin }) => coin)
    const missing = ['USD', 'CNY'].filter((code) => !fiat.some((coin) => coin.code === code))
    this.toFiat = [...fiat, ...missing.map((code) => new Currency({ code }, this.req))]
    this.toCrypto = coins.filter(({ isFiat }) => !isFiat).map(({ coin }) => coin)
    this.toObj = Object.fromEntries(coins.map(({ coin }) => [coin.code, coin]))
  }

  /** Learns what can be deposited, withdrawn, sent and bought. */
  protected loadSettings() {
    for (const name of Object.keys(this.settings)) this.loadSetting(name)
    this.toObj.USDT?.updateBuyAble()
  }

  private async loadSetting(name: string): Promise<void> {
    const { request, allow } = this.settings[name]!
    try {
      const { data } = await request.req()
      if (this.life.isOver) return
      runInAction(() => {
        for (const code of data) if (this.toObj[code]) allow(this.toObj[code])
      })
    } catch {
      this.life.later(name, settingRetry, () => this.loadSetting(name))
    }
  }

  private noteFailure() {
    runInAction(() => {
      if (this.balancesState === 'loading') this.balancesState = 'failed'
    })
  }

  private async loadBalances() {
    const { data } = await this.req.connect({ url: wallet.assets, answer: is.data(is.rows(balances)) })
    if (this.life.isOver) return
    runInAction(() => {
      this.userAssetList = data
      this.balancesState = 'loaded'
      for (const balances of data) this.toObj[balances.currency]?.update(balances, true)
    })
  }
}
