/*
 * Answers the daily profit request by turning all that touched a user's margin account into one
 * list of timed entries and summing parts of it. `entriesOf` merges past results, trades and
 * transfers, and `figuresOf` adds up whichever entries it is given. The handler picks those
 * entries by day: before the range, within it, on one day, or today. Nothing is kept between
 * requests.
 */
import BigNumber from 'bignumber.js'
import { type MarginResult, pastMarginResults } from '../../desks/past/pastMargin'
import type { Exchange } from '../../Exchange'
import { Refusal } from '../../http'
import { MONEY_IN, movements } from '../../ledger'
import type { Call, Routes } from '../../routes'
import { dayText, windowOf } from '../../serverTime'
import { signedIn, type User } from '../../Users'

/**
 * An entry carries only the amounts it changes; `figuresOf` counts the absent ones as 0.
 */
type Entry = MarginResult & { moneyIn?: number; moneyOut?: number }

/** All that changed the margin account. A position's fee counts when it opens, its income when it closes. */
function entriesOf({ margin }: Exchange, user: User): Entry[] {
  const trades = [...margin.positions(user, false), ...margin.closed(user, false)]
  // An open position gives one entry and a closed one gives two. Opened on Monday and closed on
  // Tuesday, it puts fee and volume on Monday and income on Tuesday, so Monday alone shows a loss.
  const traded = trades.flatMap(({ opening, closing, fee, notional }) => [
    { time: opening!.time, fee: fee.toNumber(), volume: notional.toNumber() },
    ...(closing ? [{ time: closing.time, income: closing.income.toNumber() }] : []),
  ])
  const moved = movements(user, ['ownMargin']).map(({ createTime: time, type, money }) =>
    type === MONEY_IN ? { time, moneyIn: money } : { time, moneyOut: money },
  )
  return [...pastMarginResults(user), ...traded, ...moved]
}

/** In a row `withdraw` is money that came in, and `deposit` money that left. */
function figuresOf(entries: Entry[]) {
  // BigNumber keeps decimal sums exact, so 0.1 and 0.2 give 0.3. The leading 0 makes an empty list
  // sum to 0.
  const sum = (name: keyof Entry) => BigNumber.sum(0, ...entries.map((entry) => entry[name] ?? 0))
  return {
    netIncome: sum('income').minus(sum('fee')).minus(sum('deferFee')).toNumber(),
    tradeVolume: sum('volume').toNumber(),
    feeTotal: sum('fee').toNumber(),
    deferFee: sum('deferFee').toNumber(),
    withdraw: sum('moneyIn').toNumber(),
    deposit: sum('moneyOut').toNumber(),
  }
}

/** The period's profit in percent of the opening balance plus the money received. */
function roiOf(before: Entry[], within: Entry[]) {
  const [earlier, period] = [figuresOf(before), figuresOf(within)]
  // Here `withdraw` adds and `deposit` subtracts, as in the rows. With 20 earned, 100 received and
  // 30 sent before the period and 10 received within it, the stake is 100, so a net income of 5
  // gives 5 percent. A stake of zero or less gives 0 instead of a meaningless ratio.
  const stake = earlier.netIncome + earlier.withdraw - earlier.deposit + period.withdraw
  return stake > 0 ? Number(((period.netIncome / stake) * 100).toFixed(2)) : 0
}

export const dailyProfitRoutes = (exchange: Exchange): Routes => ({
  'POST /api/user/daily/profit': (call: Call) => {
    const user = signedIn(call)
    const { startDate, endDate, page, rows } = (call.json ?? {}) as Record<string, string | number>
    const [start, end] = windowOf(String(startDate), String(endDate))
    // The negated comparison also refuses NaN, which `start > end` would let through. The page
    // must be the number 1, not the text '1'.
    if (!(start <= end) || page !== 1 || !rows) throw new Refusal('Invalid range')

    const all = entriesOf(exchange, user).map((entry) => ({ ...entry, date: dayText(entry.time) }))
    // Days are compared as text, which relies on `dayText` giving text that sorts in date order.
    // Both end days count in full, whatever the time of day of the bounds.
    const before = all.filter(({ date }) => date < dayText(start))
    const within = all.filter(({ date }) => date >= dayText(start) && date <= dayText(end))
    const figuresOn = (day: string) => figuresOf(all.filter(({ date }) => date === day))
    // A day has its row once it is over, and only if anything happened on it.
    const bettingProfit = [...new Set(within.map(({ date }) => date))]
      .filter((date) => date < dayText(Date.now()))
      .sort()
      .slice(0, Number(rows))
      .map((date) => ({ snapshotDate: `${date} 00:00:00`, ...figuresOn(date) }))

    // Today's figures come from all entries, so they do not depend on the requested range.
    const today = figuresOn(dayText(Date.now()))
    // Today counts in this total when the range includes it, although it has no row in
    // `bettingProfit`.
    const { netIncome } = figuresOf(within)
    return {
      data: {
        bettingProfit,
        todayProfit: today.netIncome,
        todayServiceCharge: today.feeTotal,
        todayDeferFee: today.deferFee,
        todayVolume: today.tradeVolume,
        dailyTransferIn: today.withdraw,
        dailyTransferOut: today.deposit,
        money: user.margin.free('USDT').toNumber(),
        totalProfit: netIncome,
        cumulativeProfit: netIncome,
        cumulativeRoi: roiOf(before, within),
      },
    }
  },
})
