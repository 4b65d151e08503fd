import type { OrderRecord } from '@/core/net/api/perpetualAnswers'
import '@/core/numbers/builtinExtensions'
import { api } from '@/core/net/api/api'
import type { Cancellation } from '@/core/net/api/perpetualRequests'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { LivePrices } from '../Item'
import { memberOf, parseNum, type Raw } from '../raw'
import { codeOf } from './LiveList'
import { LoadedList } from './LoadedList'

const { SIDE_TYPES } = PERPETURL

export type { OrderRecord }
export type PublishedOrder = OrderRecord &
  Partial<LivePrices> & {
    /** The user's setting for the contract. */
    marginType: Raw
    /** Ordered and filled in the base coin, and filled in percent. */
    amount: number
    dealAmount: number
    transactedRate: number
    aliasPair?: string[]
  }

const usd = api.perpetual.usd

/** The user's open orders. */
export class Order extends LoadedList<OrderRecord, PublishedOrder> {
  parseData(record: OrderRecord): PublishedOrder {
    const code = codeOf(record)
    const factor = this.factorOf(code)
    const [volume, dealVolume] = [parseNum(record.volume), parseNum(record.dealVolume)]
    return this.rowOf(record, {
      marginType: this.engine.total[code]?.marginType,
      amount: volume.mul(factor),
      dealAmount: dealVolume.mul(factor),
      transactedRate: dealVolume ? (dealVolume / volume) * 100 : 0,
    })
  }

  /** The value of a contract's open orders. A sale counts at the last price when that is higher. */
  getOrderTotalValueByCode = (code: string) =>
    this.rawData
      .filter((record) => codeOf(record) === code)
      .reduce(
        (total, record) => total + parseNum(record.volume) * this.factorOf(code) * this.notionalOf(record),
        0,
      )

  /** Cancels an order. */
  revoke(fields: Cancellation) {
    return usd.dropOrder(fields)
  }

  revokeAll() {
    return usd.dropOrderAll()
  }

  protected request() {
    return usd.fetchOrders()
  }

  private notionalOf(record: OrderRecord) {
    const side = memberOf(SIDE_TYPES, record.side)
    const price = parseNum(record.price)
    if (side !== SIDE_TYPES.SHORT) return side ? price : 0
    return Math.max(price, parseNum(this.live(codeOf(record))?.marketPrice))
  }
}
