import { makeAutoObservable, observableRef } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'

const { payment } = apiPaths

const coinCodes = is.list(is.text)

/** A fiat currency and the coins that it can buy. */
const quota = is.record({ source: is.text, target: coinCodes })
type Quota = is.Checked<typeof quota>

const paymentMethod = is.record({
  code: is.text,
  name: is.textOrEmpty,
  logo: is.textOrEmpty,
  /** "OTC365" is ChipPay. */
  serve: is.textOrEmpty,
  /** Price of one coin in fiat. */
  price: is.numberOrZero,
  rate: is.numberOrZero,
  quotaMin: is.numberOrZero,
  quotaMax: is.numberOrZero,
})
export type PaymentMethod = is.Checked<typeof paymentMethod>

const supports = is.data(is.record({ quotas: is.list(quota), target: coinCodes }))
const chippayRate = is.record({ buyPrice: is.numberOrZero, sellPrice: is.numberOrZero })
const paymentPage = is.record({ redirectURL: is.textOrEmpty })

/** Buys the coin `currency` for `money` in the fiat currency `srcCurrency`. */
type Purchase = { srcCurrency: string; currency: string; money: number | string }
/** `type` is the payment method's code. */
type ChippayOrder = Purchase & { type: string; realname?: string }
type BanxaOrder = Purchase & { switchType: number; paymentWay: number; device: string; app: string }

/** Buying coins with fiat money through outside providers. */
export class Payment {
  quotas: Quota[] = []
  /** The coins that can be bought. */
  target: string[] = []
  private readonly life = new Lifetime()
  /** What can be bought with what. */
  readonly supports = new Loader({
    ask: () => this.req.connect({ url: payment.config, answer: supports }),
    take: ({ data }) => {
      this.quotas = data.quotas
      this.target = data.target
    },
    isWanted: () => Store.login,
    life: this.life,
  })

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life'>(this, {
      req: false,
      life: false,
      supports: false,
      quotas: observableRef,
      target: observableRef,
    })
    this.supports.load()
  }

  /** Late responses are ignored after this. */
  dispose() {
    this.life.end()
  }

  /** The payment methods for a coin and a fiat currency. */
  loadConfig(target: string, source: string, animate = false) {
    const data = { target, source }
    const answer = is.data(is.list(paymentMethod))
    return this.req.connect({ url: payment.payment, data, animate, answer })
  }

  /** ChipPay's prices of one USDT in CNY. */
  fetchChippayRate() {
    const data = { coinType: 'cnyusdt' }
    return this.req.connect({ url: payment.otc365ExchangeRate, data, answer: chippayRate })
  }

  /** Orders through ChipPay. `realname` is sent only when the user was asked for it. */
  pushChippayPayment(data: ChippayOrder) {
    return this.order(payment.otc365Payment, data)
  }

  banxaBuy(data: BanxaOrder) {
    return this.order(payment.banxa, data)
  }

  private order(url: string, data: Fields) {
    return this.req.connect({ type: 'POST', url, data, animate: true, answer: paymentPage })
  }
}
