export const ROUND_STATE = { SETTLED: 0, BUYING: 1, PENDING: 2, UPCOMING: 3, NONE: 4 } as const
export type RoundState = (typeof ROUND_STATE)[keyof typeof ROUND_STATE]

/** A round takes no bets in its last seconds. */
export const pauseSeconds = 30

/** By the seconds until a round's end. Without its length in minutes, no round counts as upcoming. */
export function roundState(left: number, interval = Number.POSITIVE_INFINITY): RoundState {
  if (left <= 0) return ROUND_STATE.SETTLED
  if (left <= pauseSeconds) return ROUND_STATE.PENDING
  return left <= interval * 60 + pauseSeconds ? ROUND_STATE.BUYING : ROUND_STATE.UPCOMING
}
