import { action, makeObservable, observable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { Retry } from '@/core/loading/retries'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { type CoinRecord, coinRecord } from './CoinRecord'
import { type CoinLogo, fetchLogo } from './coinLogo'
import type { LogoType } from './LOGO_TYPES'

const key = '_currency_'
const lifetime = 3600000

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
const rateAnswer = is.data(is.filled(is.byKey(is.number)))

/** The exchange's coins: the decimals of every amount in the app, logos and rates. */
export class Coins {
  /** Whether there is a coin list. */
  init = false
  currency = {
    list: [] as CoinRecord[],
    /** The records by code, without their `code` field. */
    obj: {} as Record<string, Omit<CoinRecord, 'code'>>,
    /** Each entry is observed by itself, because the logos come one by one. */
    logo: observable.object<Record<string, CoinLogo>>({}, {}, { deep: false }),
  }
  /** Price of each coin, by quote currency. */
  rates: Record<string, Rates> = { CNY: {}, USDT: {} }
  coinLogoDataList: CoinRecord[] | null = null
  private readonly listLoader = new Loader({
    ask: async () => {
      const { data } = await this.req.connect({ url: apiPaths.common.currency, answer: coinAnswer })
      if (!data) throw outcomes.none
      const storing = Storage.setItem(key, JSON.stringify(data), lifetime)
      return { data, outcome: await storing.then(() => outcomes.ok).catch(() => outcomes.cache) }
    },
    take: ({ data }) => {
      this.setCurrency(data)
      this.setInit(true)
      this.coinLogoDataList = data
      this.fetchCoinLogo(data)
    },
  })
  private readonly rateLoaders = new Map<string, Loader<{ data: Rates }>>()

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

  /** Shows the stored coin list, and loads the new one and the rates, each until it has come. Never rejects. */
  async start(): Promise<StartOutcome> {
    const isStoredFine = await this.showStored()
    this.updateRates('CNY')
    this.updateRates('USDT')
    const outcome = await this.updateCurrency()
    return isStoredFine ? outcome : outcomes.error
  }

  /** Loads the coin list. After a failure it repeats by itself. */
  async updateCurrency(): Promise<StartOutcome> {
    await this.listLoader.load()
    const { hasFailed, failure, value } = this.listLoader
    if (hasFailed) return failure === outcomes.none ? outcomes.none : outcomes.error
    return value?.outcome ?? outcomes.error
  }

  /** Loads the rates in the target currency. After a failure it repeats by itself. */
  async updateRates(target: string): Promise<void> {
    if (!target) return
    const loader = this.rateLoaders.get(target) ?? this.rateLoader(target)
    this.rateLoaders.set(target, loader)
    await loader.load()
  }

  /** Fetches the logos of the coins that have no built-in icon. Those that don't come are asked for again. */
  async fetchCoinLogo(list: CoinRecord[] = []): Promise<void> {
    const lost: string[] = []
    const show = (code: string) => this.showLogo(code).catch(() => lost.push(code))
    await Promise.all(list.map(({ code }) => show(code.toUpperCase())))
    if (lost.length) this.repeatLogos(lost)
  }

  getLogo(code: string) {
    return fetchLogo(code).catch(() => undefined)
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

  /** Adds logos, or replaces them. */
  setLogos(logos: Record<string, CoinLogo>) {
    Object.assign(this.currency.logo, logos)
  }

  /** Remembers how a logo was drawn, so that the next screen draws it at once. */
  updateLogoType(code: string, type: LogoType) {
    const logo = this.currency.logo[code]
    if (logo && logo.type !== type) this.setLogos({ [code]: { ...logo, type } })
  }

  private async showLogo(code: string) {
    const logo = await fetchLogo(code)
    if (logo) this.setLogos({ [code]: logo })
  }

  /** One after the other: a host that is down gets a single request each time. */
  private repeatLogos(lost: string[], retry = new Retry()) {
    retry.later(async () => {
      try {
        for (; lost[0]; lost.shift()) await this.showLogo(lost[0])
      } catch {
        this.repeatLogos(lost, retry)
      }
    })
  }

  private rateLoader(target: string) {
    return new Loader({
      ask: () => this.req.connect({ url: apiPaths.wallet.rate, data: { des: target }, answer: rateAnswer }),
      take: ({ data }) => {
        this.setRates(target, data)
        Storage.setItem(`_rate-${target}_`, JSON.stringify(data), lifetime)
      },
    })
  }

  /** False when the stored list can't be read. */
  private async showStored(): Promise<boolean> {
    try {
      const stored = await Storage.getItem(key)
      if (stored && !this.listLoader.isKnown) {
        this.setCurrency(is.check(coinList, JSON.parse(stored)))
        this.setInit(true)
      }
      return true
    } catch {
      return false
    }
  }
}
