import '@/core/numbers/builtinExtensions'
import { api } from '@/core/net/api/api'
import type { LivePrices } from '../Item'
import { parseNum, type Raw } from '../raw'
import { codeOf } from './LiveList'
import { PagedList } from './PagedList'

/** A position that was closed in part or in full, as the server sends it. */
export type ClosedPositionRecord = {
  symbol: string
  side: Raw
  /** How much of the base coin one of its contracts was. */
  unitQuantity: Raw
  avgPrice: Raw
  avgClosePrice: Raw
  /** Contracts closed, and the most that were held. */
  closedVolume: Raw
  maxOpenInterest: Raw
  pnl: Raw
  /** 1 partly closed, 2 fully closed. */
  status: Raw
  marginType?: Raw
  ctime: number
  mtime: number
}
export type PublishedClosedPosition = ClosedPositionRecord &
  Partial<LivePrices> & {
    marginType: number
    /** Closed and the most held, in the base coin, and what the closed part was worth at the start. */
    amount: number
    maxPosition: number
    margin: number
    aliasPair?: string[]
  }

/** The user's closed positions. */
export class PositionHistory extends PagedList<ClosedPositionRecord, PublishedClosedPosition> {
  forceRefreshList() {
    this.refreshList()
  }

  parseData(record: ClosedPositionRecord): PublishedClosedPosition {
    const code = codeOf(record)
    const unit = parseNum(record.unitQuantity)
    const amount = parseNum(record.closedVolume).mul(unit)
    return this.rowOf(record, {
      // The position's own: the user may have changed the contract's setting since.
      marginType: parseNum(record.marginType ?? this.engine.total[code]?.marginType),
      amount,
      margin: amount.mul(parseNum(record.avgPrice)),
      maxPosition: parseNum(record.maxOpenInterest).mul(unit),
    })
  }

  protected request(page: { page: number; size: number }) {
    return api.perpetual.usd.fetchTradePositionHistories(page)
  }
}
