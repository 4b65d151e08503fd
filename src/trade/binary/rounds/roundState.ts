export const ROUND_STATE = { SETTLED: 0, BUYING: 1, PENDING: 2, UPCOMING: 3 } as const
export type RoundState = (typeof ROUND_STATE)[keyof typeof ROUND_STATE]

/** A round takes no bets in its last seconds. */
export const pauseSeconds = 30

/**
 * The state for the seconds left until the round ends. Without `interval` (minutes), no round is upcoming.
 */
export function roundState(left: number, interval = Number.POSITIVE_INFINITY): RoundState {
  if (left <= 0) return ROUND_STATE.SETTLED
  if (left <= pauseSeconds) return ROUND_STATE.PENDING
  return left <= interval * 60 + pauseSeconds ? ROUND_STATE.BUYING : ROUND_STATE.UPCOMING
}
