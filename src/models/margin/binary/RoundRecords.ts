/*
 * Collects what the server tells of a product's rounds into one record per end time. `merge` gets
 * or makes the record through `add`, appends a user's first bet, and lets `settled` fill in
 * results once an end price is there. Changed records are replaced by copies, so a list given out
 * earlier by `sorted` keeps its content.
 */
import { decimalOf, type Figure } from '@/core/numbers/math'
import type { PublicBetRow } from './answers'
import { betKey, OPEN, resultOf } from './bets'

export type { PublicBetRow }

/**
 * The stake is added to the odds: 0.8 becomes 1.8, the whole payout per unit staked.
 */
const entryOf = (row: PublicBetRow) => ({
  amount: row.amount,
  odds: decimalOf(row.odds).plus(1).toNumber(),
  price: row.livePrice as Figure,
  mantissa: row.mantissa,
  uid: row.uid,
  buy: row.buy,
  result: row.result,
  createTime: row.createTime,
})
type PublicBet = ReturnType<typeof entryOf>

export type RoundRecord = {
  endTime: number
  endPrice?: number | string | null
  list: PublicBet[]
  /** Only one bet per user and round is shown. */
  listID: Set<string>
}

/** All rounds of a product that were seen so far, with the bets of all users. */
export class RoundRecords {
  readonly byEnd = new Map<number, RoundRecord>()

  /** Newest end time first. */
  get sorted(): RoundRecord[] {
    return [...this.byEnd.values()].sort((a, b) => b.endTime - a.endTime)
  }

  /** Makes empty records for rounds that have none. */
  add(endTime: number, endPrice?: RoundRecord['endPrice']) {
    // A known record is returned as it is; the `endPrice` passed in counts for a new one alone.
    const known = this.byEnd.get(endTime)
    const record = known ?? { endTime, endPrice, list: [], listID: new Set<string>() }
    if (!known) this.byEnd.set(endTime, record)
    return record
  }

  merge(rows: PublicBetRow[]) {
    const answered = new Map(rows.map((row) => [betKey(row.uid, row.livePrice, row), row]))
    for (const row of rows) {
      const endTime = Number(row.endTime)
      let record = this.add(endTime, row.endPrice)
      // A row without a user still leaves its empty round in the map.
      if (row.uid !== null && !record.listID.has(row.uid)) {
        const listID = new Set(record.listID).add(row.uid)
        record = { ...record, list: [...record.list, entryOf(row)], listID }
      }
      if (row.endPrice) record = this.settled(record, row.endPrice, answered)
      this.byEnd.set(endTime, record)
    }
  }

  private settled(record: RoundRecord, endPrice: number | string, answered: Map<string, PublicBetRow>) {
    const isDone = record.endPrice === endPrice && record.list.every(({ result }) => result !== OPEN)
    if (isDone) return record
    const settle = (bet: PublicBet): PublicBet => {
      // A bet still in the answer takes the server's result, even an open one; the end price
      // decides for the others.
      const row = answered.get(betKey(bet.uid, bet.price, bet))
      const { buy, price, mantissa } = bet
      return { ...bet, result: row ? row.result : resultOf({ buy, price, digits: mantissa }, endPrice) }
    }
    return { ...record, endPrice, list: record.list.map((bet) => (bet.result === OPEN ? settle(bet) : bet)) }
  }
}
