import { api } from '@/core/net/api/api'
import type { TradeRecord } from '@/core/net/api/perpetualAnswers'
import { decimalOf } from '@/core/numbers/math'
import type { LivePrices } from '../Item'
import { parseNum } from '../raw'
import { codeOf } from './LiveList'
import { PagedHistory } from './PagedHistory'

export type { TradeRecord }
export type PublishedTrade = TradeRecord &
  Partial<LivePrices> & {
    /** The user's setting for the contract. */
    marginType: number
    /** The size in the base coin, and the margin that the fill took. */
    amount: number
    dealTotal: number
    aliasPair?: string[]
  }

/** The user's trades of the last 90 days. */
export class History extends PagedHistory<TradeRecord, PublishedTrade> {
  parseData(record: TradeRecord): PublishedTrade {
    const code = codeOf(record)
    const amount = decimalOf(record.dealVolume).times(this.factorOf(code))
    const leverage = parseNum(record.leverageLevel)
    const margin = leverage > 0 ? decimalOf(record.dealPrice).times(amount).div(leverage).toNumber() : 0
    return this.rowOf(record, {
      marginType: parseNum(this.engine.total[code]?.marginType),
      amount: amount.toNumber(),
      dealTotal: margin,
    })
  }

  keyOf({ id }: TradeRecord) {
    return String(id)
  }

  protected request(page: { page: number; size: number }) {
    return api.perpetual.usd.fetchTradeHistories(page)
  }
}
