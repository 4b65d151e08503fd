import * as is from '../answers'

export const earnAsset = is.record({ currency: is.key, money: is.maybe(is.number), frozen: is.numberOrZero })
export type EarnAsset = is.Checked<typeof earnAsset>

/** Null and the empty text count as 0 here, while a missing figure is unknown. */
const zeroIfEmpty = is.maybe(
  is.mapped(is.anything, (value) => is.read(is.number, value === null || value === '' ? 0 : value)),
)

export const earnProduct = is.record({
  id: is.id,
  currency: is.key,
  /** 0 flexible, 1 for a fixed term. */
  type: is.number,
  /** A fraction. */
  apr: zeroIfEmpty,
  /** Days. */
  period: is.maybe(is.number),
  /** The bonus multiplies the rate, up to an amount and for a number of days. */
  bonusSwitch: is.flag,
  bonusMultiple: zeroIfEmpty,
  bonusMaxPositionAmount: is.maybe(is.number),
  bonusPeriod: is.maybe(is.number),
  orderMinEarnAmount: is.maybe(is.number),
  /** 0 or none is no limit. */
  orderMaxEarnAmount: is.maybe(is.number),
  historyPurchasedAmount: zeroIfEmpty,
})
export type EarnProduct = is.Checked<typeof earnProduct>

export const earnOrder = is.record({
  id: is.id,
  productId: is.or(is.id, ''),
  currency: is.key,
  /** 0 flexible, 1 for a fixed term. */
  type: is.numberOrZero,
  /** 0 subscribing, 1 subscribed, 2 redeeming, 3 redeemed. */
  status: is.maybe(is.number),
  /** A fraction. */
  apr: is.numberOrZero,
  /** Days. */
  period: is.numberOrZero,
  purchasedAmount: is.number,
  historyInterest: is.maybe(is.number),
  /** Milliseconds. */
  purchasedTime: is.maybe(is.number),
  startTime: is.maybe(is.number),
  endTime: is.maybe(is.number),
})
export type EarnOrder = is.Checked<typeof earnOrder>

export const interest = is.record({ d30Interest: is.maybe(is.number), lastDayInterest: is.maybe(is.number) })
export type Interest = is.Checked<typeof interest>

/** One movement of the earn account. */
const earnFund = is.record({
  id: is.maybe(is.id),
  bizId: is.maybe(is.id),
  createTime: is.maybe(is.number),
  explain: is.textOrEmpty,
  money: is.maybe(is.figure),
  /** 100 is money in. */
  type: is.maybe(is.number),
  currency: is.textOrEmpty,
  /** 5 is frozen money. */
  assetType: is.maybe(is.number),
})
export type EarnFund = is.Checked<typeof earnFund>

const paging = { ...is.envelope, total: is.numberOrZero, page: is.maybe(is.number) }
export const orderPage = is.record({
  ...paging,
  data: is.maybe(is.legible(is.rows(earnOrder))),
  rows: is.maybe(is.number),
})
export const fundPage = is.record({ ...paging, data: is.maybe(is.rows(earnFund)), size: is.maybe(is.number) })
