import { decimalOf } from '@/core/numbers/math'
import type { BetRow } from './answers'
import { betKey, OPEN, resultOf, WON } from './bets'

export type { BetRow }

const entryOf = (row: BetRow) => ({
  id: row.id,
  commodityCode: row.commodityCode,
  amount: row.amount,
  /** Payout per unit staked, the stake included. */
  odds: decimalOf(row.odds).plus(1).toNumber(),
  livePrice: row.livePrice,
  endPrice: row.endPrice,
  endTime: row.endTime,
  result: row.result,
  lastNo: row.mantissa,
  income: row.income,
  interval: row.interval,
  bettingOrderStatus: row.bettingOrderStatus,
  buy: row.buy,
  createTime: row.createTime,
  createTimeStr: row.createTimeStr,
})
export type Bet = ReturnType<typeof entryOf>

const groupOf = (row: BetRow) => ({
  id: row.id,
  commodityCode: row.commodityCode,
  commodityName: row.commodityName,
  endTime: row.endTime,
  endPrice: row.endPrice,
  interval: row.interval,
  /** The round's length in seconds. */
  period: (row.endTime - row.startTime) / 1000,
  list: [] as Bet[],
  listID: new Set<BetRow['id']>(),
})
export type BetRound = ReturnType<typeof groupOf>

const ownCards = ['ETHUSDT', 'CL', 'NQ']

/** The other products share a card for each end time and interval. */
const cardOf = ({ endTime, commodityCode, interval }: BetRow) =>
  Number(endTime) + ownCards.indexOf(commodityCode) + 1 + 10 * Number(interval)

/**
 * The user's bets by round. Changed groups and bets are replaced by new objects, so that screens re-render.
 */
export class BetRounds {
  private readonly groups = new Map<number, BetRound>()

  clear() {
    this.groups.clear()
  }

  /** Newest end time first. */
  get sorted(): BetRound[] {
    return [...this.groups.values()].sort((a, b) => Number(b.endTime) - Number(a.endTime))
  }

  merge(rows: BetRow[]) {
    const answered = new Map(rows.map((row) => [betKey(row.id, row.livePrice, row), row]))
    for (const row of rows) {
      const card = cardOf(row)
      const group = this.groups.get(card) ?? groupOf(row)
      if (!group.listID.has(row.id)) {
        const listID = new Set(group.listID).add(row.id)
        this.groups.set(card, { ...group, list: [...group.list, entryOf(row)], listID })
      } else if (row.endPrice) this.groups.set(card, this.settled(group, row, answered))
    }
  }

  /** The bets on other products that share the card wait for their own price. */
  private settled(
    group: BetRound,
    { endPrice, commodityCode }: BetRow,
    answered: Map<string, BetRow>,
  ): BetRound {
    const isDue = (bet: Bet) => bet.result === OPEN && bet.commodityCode === commodityCode
    if (group.endPrice === endPrice && !group.list.some(isDue)) return group
    const settle = (bet: Bet): Bet => {
      const row = answered.get(betKey(bet.id, bet.livePrice, bet))
      if (row) return { ...bet, result: row.result, income: row.income }
      const result = resultOf({ buy: bet.buy, price: bet.livePrice, digits: bet.lastNo }, endPrice!)
      const income = result === WON ? decimalOf(bet.odds).times(bet.amount).toNumber() : 0
      return { ...bet, result, income }
    }
    return { ...group, endPrice, list: group.list.map((bet) => (isDue(bet) ? settle(bet) : bet)) }
  }
}
