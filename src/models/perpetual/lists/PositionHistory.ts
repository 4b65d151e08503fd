import type { ClosedPositionRecord } from '@/core/net/api/perpetualAnswers'
import '@/core/numbers/builtinExtensions'
import { api } from '@/core/net/api/api'
import type { LivePrices } from '../Item'
import { parseNum } from '../raw'
import { codeOf } from './LiveList'
import { PagedHistory } from './PagedHistory'

export type { ClosedPositionRecord }
export type PublishedClosedPosition = ClosedPositionRecord &
  Partial<LivePrices> & {
    marginType: number
    /** Closed size and peak size in the base coin, and the opening value of the closed part. */
    amount: number
    maxPosition: number
    margin: number
    aliasPair?: string[]
  }

/** The user's closed positions. */
export class PositionHistory extends PagedHistory<ClosedPositionRecord, PublishedClosedPosition> {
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

  /** The server gives these records no id. */
  keyOf({ symbol, side, ctime, mtime, closedVolume }: ClosedPositionRecord) {
    return [symbol, side, ctime, mtime, closedVolume].join()
  }

  protected request(page: { page: number; size: number }) {
    return api.perpetual.usd.fetchTradePositionHistories(page)
  }
}
