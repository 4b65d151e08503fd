import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { Lifetime } from './Lifetime'

const { payment } = apiPaths

/** A fiat currency and the coins that it can buy. */
export type Quota = { source: string; target: string[] }
export type PaymentMethod = {
  code: string
  name: string
  logo: string
  /** "OTC365" is ChipPay. */
  serve: string
  /** Fiat for one coin. */
  price: number
  rate: number
  quotaMin: number
  quotaMax: number
}
type PaymentPage = { redirectURL: string }

/** Buying coins with fiat money through outside providers. */
export class Payment {
  quotas: Quota[] = []
  /** The coins that can be bought. */
  target: string[] = []
  private readonly life = new Lifetime()

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life'>(this, {
      req: false,
      life: false,
      quotas: observableRef,
      target: observableRef,
    })
    this.loadSupports()
  }

  /** Late answers change nothing any more. */
  dispose() {
    this.life.end()
  }

  /** The payment methods for a coin and a fiat currency. */
  loadConfig(target: string, source: string, animate = false) {
    const data = { target, source }
    return this.req.connect<{ data: PaymentMethod[] }>({ url: payment.payment, data, animate })
  }

  /** ChipPay's prices of one USDT in CNY. */
  fetchChippayRate() {
    const data = { coinType: 'cnyusdt' }
    return this.req.connect<{ buyPrice: number; sellPrice: number }>({
      url: payment.otc365ExchangeRate,
      data,
    })
  }

  /** Orders through ChipPay. `realname` goes along only when the user was asked for it. */
  pushChippayPayment(data: Fields) {
    return this.order(payment.otc365Payment, data)
  }

  banxaBuy(data: Fields) {
    return this.order(payment.banxa, data)
  }

  private order(url: string, data: Fields) {
    return this.req.connect<PaymentPage>({ type: 'POST', url, data, animate: true })
  }

  private async loadSupports() {
    const answer = await this.req.connect({ url: payment.config }).catch(() => undefined)
    if (!answer?.data || this.life.isOver) return
    runInAction(() => {
      this.quotas = answer.data.quotas ?? []
      this.target = answer.data.target ?? []
    })
  }
}
