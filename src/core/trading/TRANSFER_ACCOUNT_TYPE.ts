/** The accounts between which funds move. The servers' numbers can be looked up as well. */
export const TRANSFER_ACCOUNT_TYPE = Object.freeze({
  SPOT: 0,
  MARGIN: 1,
  COMMISSION: 2,
  PERPETUAL: 3,
  FUNDING: 4,
  0: 0,
  1: 1,
  2: 2,
  3: 3,
  4: 4,
} as const)
