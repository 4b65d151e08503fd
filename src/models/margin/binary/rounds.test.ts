/*
 * Checks how bets are settled and grouped into rounds, for the user's own bets and for those of
 * all users. Rows come from `bet`, which makes an open bet of 10 on a rise from 250, and are
 * merged in two answers where a test needs a bet to be missing from the second.
 */
import { read } from '@/core/net/answers'
import { betsAnswer } from './answers'
import { BetRounds, type BetRow } from './BetRounds'
import { resultOf } from './bets'
import { type PublicBetRow, RoundRecords } from './RoundRecords'

const allDigits = '1,2,3,4,5,6,7,8,9,0'

// Digits are read from the end price as it was sent: the number 251.3 ends in 3, but the text
// "251.30" ends in 0. When digits are named, the side doesn't matter; naming all ten makes the
// side count again, so a fall to 240 wins for the bet on a fall.
it.each([
  [true, '', 251.37, 1],
  [false, '', 251.37, 0],
  [true, '', 250, 0],
  [false, '', 250, 0],
  [false, '1,3,5,7,9', 251.37, 1],
  [true, '1,3,5,7,9', 251.38, 0],
  [true, '3', 251.3, 1],
  [true, '3', '251.30', 0],
  [true, '0', '251.30', 1],
  [true, allDigits, 240, 0],
  [false, allDigits, 240, 1],
])('a bet at 250, up %s, on the digits "%s" and ending at %s', (buy, digits, endPrice, result) => {
  expect(resultOf({ buy, price: 250, digits }, endPrice)).toBe(result)
})

const bet = (id: number, more: Partial<BetRow> = {}): BetRow => ({
  id,
  createTime: 1000 + id,
  createTimeStr: '',
  commodityCode: 'BTCUSDT',
  commodityName: '',
  interval: 1,
  startTime: 0,
  endTime: 60000,
  livePrice: 250,
  amount: 10,
  buy: true,
  mantissa: '',
  odds: 0.8,
  result: -1,
  bettingOrderStatus: '',
  ...more,
})

// The second answer lists bet 2 alone. Bet 1 is settled from its end price, 251 against 250, with
// an income of 10 × 1.8 = 18. The SOLUSDT bet shares the record but must stay open, as 251 is no
// price of its product.
it('settles bets that left the answer, each at the price of its own product', () => {
  const rounds = new BetRounds()
  const other = { commodityCode: 'SOLUSDT', livePrice: 120, buy: false }
  rounds.merge([bet(1), bet(2), bet(3, other), bet(4, { commodityCode: 'ETHUSDT' })])
  expect(rounds.sorted.map(({ list }) => list.length)).toEqual([3, 1])
  rounds.merge([bet(2, { endPrice: 251, result: 1, income: 18 })])
  const shared = rounds.sorted.find(({ commodityCode }) => commodityCode === 'BTCUSDT')!
  expect(shared).toMatchObject({ endPrice: 251, period: 60 })
  expect(shared.list.map(({ result, income }) => [result, income])).toEqual([
    [1, 18],
    [1, 18],
    [-1, undefined],
  ])
})

// As numbers, the first two ids would both become 9007199254740992, and one bet would be lost.
it('lists every bet, whatever its id', () => {
  const ids = ['9007199254740992', '9007199254740993', 'b7', 7]
  const answer = read(betsAnswer, { code: 200, data: ids.map((id) => ({ ...bet(1), id })) })
  const rounds = new BetRounds()
  rounds.merge(answer!.data)
  expect(rounds.sorted[0]!.list.map(({ id }) => id)).toEqual(ids)
})

it("keeps the server's result while it still lists the bet", () => {
  const rounds = new BetRounds()
  rounds.merge([bet(1)])
  // A rise from 250 to 251 would win, but the row still says -1, and that stands.
  rounds.merge([bet(1, { endPrice: 251 })])
  expect(rounds.sorted[0]!.list[0]!.result).toBe(-1)
})

it('lists the bets of all users, one a user and round', () => {
  const records = new RoundRecords()
  const row = (uid: string | null, more: Partial<PublicBetRow> = {}): PublicBetRow => ({
    ...bet(1),
    uid,
    ...more,
  })
  // The second bet of "a" is dropped, and the row without a user makes an empty round.
  records.merge([
    row('a'),
    row('a', { amount: 99 }),
    row('b', { buy: false }),
    row(null, { endTime: 120000 }),
  ])
  expect(records.sorted.map(({ endTime, list }) => [endTime, list.length])).toEqual([
    [120000, 0],
    [60000, 2],
  ])
  // "a" and "b" are missing here, so 249 against 250 settles them.
  records.merge([row('c', { endPrice: 249, result: 0 })])
  expect(records.sorted[1]!.list.map(({ uid, result }) => [uid, result])).toEqual([
    ['a', 0],
    ['b', 1],
    ['c', 0],
  ])
})
