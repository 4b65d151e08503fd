/*
 * Shapes that the server's answers about referrals, commissions and team members are checked with.
 * The exported types are derived from them, so changing a shape also changes what its readers may
 * rely on.
 */
import * as is from '@/core/net/answers'

export const referralFigures = is.some({
  refer: is.text,
  referCode: is.text,
  contRatio: is.number,
  hcommission: is.number,
  tcommission: is.number,
  ycommission: is.number,
  invites: is.number,
  trading: is.number,
  deposit: is.number,
  balance: is.number,
})
export type ReferralFigures = is.Checked<typeof referralFigures>

export const commissionWallet = is.record({ currency: is.text, balance: is.number })

/** A user who registered with this user's referral code. */
export const referee = is.record({
  uid: is.maybe(is.id),
  username: is.textOrEmpty,
  registerTime: is.maybe(is.time),
})

export const commission = is.record({
  sname: is.textOrEmpty,
  createTime: is.maybe(is.time),
  money: is.numberOrZero,
})

/**
 * The id is required here, while `referee` does without one.
 */
export const teamMember = is.record({
  uid: is.id,
  username: is.textOrEmpty,
  registerTime: is.maybe(is.time),
  invites: is.numberOrZero,
  trading: is.numberOrZero,
  /** The member's share, as a fraction. */
  ratio: is.numberOrZero,
})
export type TeamMember = is.Checked<typeof teamMember>
