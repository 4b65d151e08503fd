import * as is from '@/core/net/answers'

/** One product and round length of the game. */
export const gameProduct = is.record({
  uid: is.id,
  code: is.key,
  contractCode: is.text,
  /** Minutes. */
  interval: is.figure,
  /** The allowed stakes joined by ",", in ascending order. */
  quizAmountLimit: is.textOrEmpty,
  priceDigit: is.maybe(is.digits),
  name: is.textOrEmpty,
})
export type GameProduct = is.Checked<typeof gameProduct>

/** None until the round is over. Kept as sent: its last digit settles bets. */
const endPrice = is.maybe(is.or(is.figure, null))

/** A round as the server sends it; times in milliseconds. */
const round = is.record({
  endTime: is.number,
  endPrice,
  presellEndTime: is.maybe(is.number),
  openTime: is.maybe(is.number),
})
export type Round = is.Checked<typeof round>

export const roundAnswer = is.some({ thisIssue: round, nextIssue: round, lastIssue: is.rows(round) })
export type RoundAnswer = is.Checked<typeof roundAnswer>

const tick = is.record({ time: is.number, price: is.number })
export type Tick = is.Checked<typeof tick> & { timestamp: number }
/** The price line can't start without a tick. */
export const ticksAnswer = is.data(is.record({ list: is.filled(is.rows(tick)) }))

const betFields = {
  createTime: is.numberOrZero,
  livePrice: is.numberOrZero,
  amount: is.numberOrZero,
  buy: is.flag,
  /** The last digits that the bet names, joined by ",". */
  mantissa: is.maybe(is.or(is.text, null)),
  odds: is.numberOrZero,
  /** -1 open, 1 won, 0 lost. */
  result: is.or(is.number, -1),
  endTime: is.number,
  endPrice,
}

/** One of the user's bets. */
const bet = is.record({
  ...betFields,
  id: is.id,
  createTimeStr: is.textOrEmpty,
  commodityCode: is.text,
  commodityName: is.textOrEmpty,
  interval: is.numberOrZero,
  startTime: is.numberOrZero,
  income: is.maybe(is.or(is.number, null)),
  bettingOrderStatus: is.textOrEmpty,
})
export type BetRow = is.Checked<typeof bet>
export const betsAnswer = is.data(is.legible(is.list(bet)))

/** One bet of any user, as the server lists it for a round. */
const publicBet = is.record({
  ...betFields,
  /** The user, masked; none for a round without bets. */
  uid: is.or(is.text, null),
})
export type PublicBetRow = is.Checked<typeof publicBet>
export const publicBetsAnswer = is.data(is.list(publicBet))
