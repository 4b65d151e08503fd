import { action, makeObservable, observable, observableRef } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { type CoinRecord, coinRecord } from './CoinRecord'
import { type CoinLogo, fetchLogo } from './coinLogo'
import type { LogoType } from './LOGO_TYPES'

const key = '_currency_'
const lifetime = 3600000
const rateRetry = 3000

const outcomes = {
  ok: { status: 'ok', msg: '貨幣列表更新缓存成功' },
  cache: { status: 'cache', msg: '貨幣列表更新緩存異常' },
  none: { status: 'none', msg: '貨幣列表無數據, 重新獲取中...' },
  error: { status: 'error', msg: '重新獲取貨幣列表...' },
} as const
type StartOutcome = (typeof outcomes)[keyof typeof outcomes]

export type Rates = Record<string, number>

const coinList = is.rows(coinRecord)
const coinAnswer = is.record({ data: is.maybe(is.filled(coinList)) })
const rateAnswer = is.record({ data: is.maybe(is.filled(is.byKey(is.number))) })

/** The exchange's coins: the decimals of every amount in the app, logos and rates. */
export class Coins {
  /** Whether there is a coin list. */
  init = false
  currency = {
    list: [] as CoinRecord[],
    /** The records by code, without their `code` field. */
    obj: {} as Record<string, Omit<CoinRecord, 'code'>>,
    logo: {} as Record<string, CoinLogo>,
  }
  /** Price of each coin, by quote currency. */
  rates: Record<string, Rates> = { CNY: {}, USDT: {} }
  coinLogoDataList: CoinRecord[] | null = null
  private readonly life = new Lifetime()

  constructor(private readonly req: Req) {
    makeObservable(this, {
      init: observable,
      currency: observableRef,
      rates: observableRef,
      setInit: action,
      setCurrency: action,
      setRates: action,
      setLogos: action,
      updateLogoType: action,
    })
  }

  /** Shows the stored coin list and loads a new one. Never rejects: the caller tries again on "error" and "none". */
  async start(): Promise<StartOutcome> {
    try {
      const kept = await Storage.getItem(key)
      if (kept) {
        this.setCurrency(is.check(coinList, JSON.parse(kept)))
        this.setInit(true)
      }
    } catch {
      // A stored list that can't be read would make every next try fail too.
      await Storage.removeItem(key).catch(() => {})
      return outcomes.error
    }
    this.updateRates('CNY')
    this.updateRates('USDT')
    return this.updateCurrency().catch(() => outcomes.error)
  }

  async updateCurrency(): Promise<StartOutcome> {
    const { data } = await this.req.connect({ url: apiPaths.common.currency, answer: coinAnswer })
    if (!data) return outcomes.none
    this.setCurrency(data)
    this.coinLogoDataList = data
    this.fetchCoinLogo(data)
    try {
      await Storage.setItem(key, JSON.stringify(data), lifetime)
    } catch {
      return outcomes.cache
    }
    this.setInit(true)
    return outcomes.ok
  }

  /** Loads the rates in the target currency, retrying while the server has none. */
  async updateRates(target: string): Promise<void> {
    if (!target) return
    const answer = await this.req
      .connect({ url: apiPaths.wallet.rate, data: { des: target }, answer: rateAnswer })
      .catch(() => undefined)
    if (!answer) return
    try {
      if (!answer.data) throw new Error('No rates yet')
      this.setRates(target, answer.data)
      await Storage.setItem(`_rate-${target}_`, JSON.stringify(answer.data), lifetime)
    } catch {
      this.life.later(target, rateRetry, () => this.updateRates(target))
    }
  }

  /** Fetches the logos of the coins that have no built-in icon. */
  async fetchCoinLogo(list: CoinRecord[] = []): Promise<void> {
    const codes = list.map(({ code }) => code.toUpperCase())
    const logos = await Promise.all(codes.map(async (code) => [code, await fetchLogo(code)] as const))
    this.setLogos(Object.fromEntries(logos.flatMap(([code, logo]) => (logo ? [[code, logo]] : []))))
  }

  getLogo(code: string) {
    return fetchLogo(code)
  }

  async getCoinIcon(): Promise<void> {
    if (this.coinLogoDataList) await this.fetchCoinLogo(this.coinLogoDataList)
  }

  setInit(init: boolean) {
    this.init = init
  }

  setCurrency(list: CoinRecord[] = []) {
    const obj = Object.fromEntries(list.map(({ code, ...record }) => [code, record]))
    this.currency = { ...this.currency, list, obj }
  }

  setRates(target: string, rates: Rates = {}) {
    if (target) this.rates = { ...this.rates, [target]: rates }
  }

  setLogos(logo: Record<string, CoinLogo>) {
    this.currency = { ...this.currency, logo }
  }

  /** Remembers how a logo was drawn, so that the next screen draws it at once. */
  updateLogoType(code: string, type: LogoType) {
    const logo = this.currency.logo[code]
    if (logo && logo.type !== type) this.setLogos({ ...this.currency.logo, [code]: { ...logo, type } })
  }
}
