/*
 * Builds a margin account's past from pairs of diary entries: a trade takes margin and fee out,
 * then returns the margin with its income. The trades' unrounded figures are gathered on the way
 * and stored for the user at the end, where other code can read them. The opening transfer is
 * written last but has the earliest date.
 */
import type { User } from '../../Users'
import { type Diary, pastDays } from './Diary'

/** What an opening or a closing adds to its day's figures. */
export type MarginResult = { time: number; income?: number; fee?: number; deferFee?: number; volume?: number }

/**
 * Keyed weakly, so this map doesn't keep a user alive. A user without a stored history reads as an
 * empty list.
 */
const results = new WeakMap<User, MarginResult[]>()
const marginBizType = 45

export const pastMarginResults = (user: User) => results.get(user) ?? []

function transfer(diary: Diary, amount: number, createTime: number) {
  const details = { explain: 'Account Transfer', bizType: marginBizType, createTime }
  diary.move('spot', 'ownSpot', 'USDT', -amount, details)
  diary.move('margin', 'ownMargin', 'USDT', amount, details)
}

/** A position that was opened and closed on one day. */
function trade(diary: Diary, daysAgo: number): MarginResult[] {
  const [opened = 0, closed = 0] = diary.moments(daysAgo, 2)
  const margin = diary.pick([100, 150, 200, 300, 400])
  const volume = margin * diary.pick([10, 20, 25])
  // A margin of 200 at 20 times makes a volume of 4000 and a fee of 2: the opening takes 202, and
  // a close with an income of 50 returns 250.
  const fee = volume / 2000
  const income = diary.between(-0.27 * margin, 0.32 * margin)
  const deferFee = diary.next() < 0.2 ? volume / 10000 : 0
  const move = (amount: number, explain: string, createTime: number) =>
    diary.move('margin', 'margin', 'USDT', Number(amount.toFixed(4)), { explain, createTime })
  move(-margin - fee, 'Position Opened', opened)
  if (deferFee) move(-deferFee, 'Overnight Fee', closed)
  move(margin + income, 'Position Closed', closed)
  return [
    { time: opened, fee, volume },
    { time: closed, income, deferFee },
  ]
}

/** A year of trading on most days, with occasional transfers, and bonuses that expired unused. */
export function pastMargin(diary: Diary) {
  const all: MarginResult[] = []
  for (let daysAgo = pastDays; daysAgo >= 0; daysAgo -= 1) {
    // Day 0 gets exactly one trade, while an earlier day can have none.
    const trades = daysAgo ? diary.pick([0, 1, 1, 1, 2, 2]) : 1
    for (let made = 0; made < trades; made += 1) all.push(...trade(diary, daysAgo))
    if (daysAgo % 12 === 3) transfer(diary, diary.pick([200, 300, 500]), diary.moment(daysAgo))
    if (daysAgo % 12 === 9) transfer(diary, -diary.pick([250, 400, 600]), diary.moment(daysAgo))
  }
  for (const [daysAgo, money] of [
    [80, 20],
    [55, 5],
    [33, 10],
    [19, 5],
  ] as const) {
    diary.move('margin', 'bonus', 'USDT', money, {
      explain: 'Campaign Bonus',
      createTime: diary.moment(daysAgo),
    })
    // Takes the same sum back 14 days later, so each bonus cancels out. The latest, from day 19,
    // expires on day 5.
    diary.move('margin', 'bonus', 'USDT', -money, {
      explain: 'Bonus Expired',
      createTime: diary.moment(daysAgo - 14),
    })
  }
  transfer(diary, diary.opening('margin', 'USDT'), diary.moment(pastDays + 1))
  results.set(diary.user, all)
}
