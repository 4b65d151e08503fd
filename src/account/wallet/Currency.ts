import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { decimalOf } from '@/core/numbers/math'
import type { CoinRecord } from '../content/CoinRecord'
import { type Balances, type Chain, chain, type Rates } from './answers'

/** One coin or fiat currency of the wallet: its details, the user's balances and its permissions. */
export class Currency {
  readonly id: CoinRecord['id']
  readonly code: string
  readonly fullName: CoinRecord['fullName']
  readonly name: CoinRecord['name']
  readonly scale: CoinRecord['scale']
  readonly sort: CoinRecord['sort']
  readonly unit: CoinRecord['unit']

  /** The free balance; undefined while it is unknown. */
  money: number | undefined = undefined
  frozen: number | undefined = 0
  game: number | undefined = 0
  eagle: number | undefined = 0
  lucky: number | undefined = 0
  prize: number | undefined = 0
  /** Whether the user's balance list includes this coin. */
  isUser = false
  rechargeAble = false
  withdrawAble = false
  transferAble = false
  buyAble = false
  /** Prices by currency code. The record of a quote currency holds every coin's price in that currency. */
  rate: Rates = {}
  /** The same prices as received: entries that default to 1 in `rate` are missing here. */
  rawRate?: Record<string, Rates[string] | null | undefined>
  chain: Chain[] = []

  constructor(
    record: CoinRecord,
    private readonly req: Req,
  ) {
    this.id = record.id
    this.code = record.code
    this.fullName = record.fullName
    this.name = record.name
    this.scale = record.scale
    this.sort = record.sort
    this.unit = record.unit
    makeAutoObservable<this, 'req'>(this, {
      req: false,
      rate: observableRef,
      rawRate: false,
      chain: observableRef,
    })
  }

  /** What the user has, with what waiting orders and withdrawals hold; undefined while it is unknown. */
  get balance() {
    if (this.money === undefined) return undefined
    return decimalOf(this.money).plus(decimalOf(this.frozen)).toNumber()
  }

  update({ money, game, eagle, lucky, prize, frozen }: Partial<Balances>, isUser = false) {
    Object.assign(this, { money, game, eagle, lucky, prize, frozen, isUser })
  }

  updateRechargeAble() {
    this.rechargeAble = true
  }

  updateWithdrawAble() {
    this.withdrawAble = true
  }

  updateTransferAble() {
    this.transferAble = true
  }

  updateBuyAble() {
    this.buyAble = true
  }

  /** Stores the prices of all coins in the currency `des`. */
  updateRates(des: string, rates: Rates) {
    if (this.code === des) {
      this.rate = rates
      this.rawRate = rates
      return
    }
    const price = rates[this.code]
    this.rate = { ...this.rate, [des]: price ?? 1 }
    this.rawRate = { ...this.rawRate, [des]: price }
  }

  mergeRates(rates: Rates) {
    this.rawRate ??= {}
    this.rate = { ...this.rate, ...rates }
  }

  /** Loads the coin's chains. Known ones stay until the answer is in, for which only `fresh` makes the promise wait. */
  async updateChains(fresh = false): Promise<void> {
    const loaded = this.req
      .connect({
        url: apiPaths.wallet.chains,
        data: { currency: this.code },
        answer: is.data(is.list(chain)),
      })
      .then(({ data }) =>
        runInAction(() => {
          this.chain = data
        }),
      )
    if (fresh || !this.chain.length) return loaded
    loaded.catch(() => {})
  }

  /** The deposit address of a chain, in the answer's `data.address`. */
  getAddress(query: { currency: string; chain: string; snapshotContentContainer?: boolean }) {
    return this.req.connect({
      url: apiPaths.wallet.rechargeAddress,
      data: query,
      answer: is.data(is.record({ address: is.where(is.text, (address) => !!address.trim()) })),
    })
  }
}
