/** One product and round length of the game. */
export type GameProduct = {
  uid: number | string
  code: string
  contractCode: string
  /** Minutes. */
  interval: number | string
  /** The allowed stakes joined by ",", the least first and the greatest last. */
  quizAmountLimit: string
  priceDigit?: number
  name: string
}

/** A round as the server sends it; times in milliseconds. */
export type Round = {
  endTime: number
  endPrice?: number | string | null
  presellEndTime?: number
  openTime?: number
}
export type Tick = { time: number; price: number; timestamp: number }
export type RoundAnswer = { thisIssue?: Round; nextIssue?: Round; lastIssue?: Round[] }
