import * as is from '@/core/net/answers'
import { nativeTarget } from '../content/answers'

const textOrNull = is.or(is.text, null)
/** Only zero or non-zero matters, so a boolean is accepted too. */
const count = is.mapped(is.anything, (value) => Number(value) || 0)

/** The server's record of the user. */
export const userDetail = is.some({
  userId: is.id,
  account: textOrNull,
  email: textOrNull,
  phone: textOrNull,
  countryCode: is.figure,
  facebookUuid: textOrNull,
  twitterUuid: textOrNull,
  googleUuid: textOrNull,
  username: is.textOrEmpty,
  usernameNo: count,
  avatar: is.or(
    is.where(is.text, (address) => Number.isNaN(Number(address))),
    null,
  ),
  unread: is.numberOrZero,
  pw_l: count,
  pw_w: count,
  refer: is.textOrEmpty,
  /** Without a readable figure the last balance stays. */
  contractMoney: is.number,
  contractLucky: is.number,
  contractGame: is.number,
  kyc: is.numberOrZero,
  bindEmail: is.flag,
  bindGoogle: is.flag,
  bindPassword: is.flag,
  bindPhone: is.flag,
})
export type UserDetail = is.Checked<typeof userDetail>

/** The last identity check. */
const kycRecord = is.some({
  /** 0 under review, 1 passed, 2 failed. */
  kyc3Status: is.number,
  currentLevel: is.number,
  level: is.number,
  isAutoKyc1: is.flag,
})
export type KycRecord = is.Checked<typeof kycRecord>
/** Without `last` the user has never been checked. */
export const lastIdentityCheck = is.record({ last: is.unlessAbsent(kycRecord) })

/** Only an explicit false switches these confirmations off. */
const unlessRefused = is.mapped(is.anything, (value) => value !== false)

export const tradeSettings = is.some({
  tp: is.number,
  sl: is.number,
  overnight: is.flag,
  confirmPlace: is.flag,
  confirmClose: is.flag,
  gameTouch: is.flag,
  gameConfirm: is.flag,
  gameBill: is.flag,
  spotConfirmPlace: unlessRefused,
  spotConfirmClose: unlessRefused,
  perpetualConfirmPlace: unlessRefused,
  perpetualConfirmClose: unlessRefused,
})

const login = is.record({
  /** Whether it is the one in use on this device. */
  isCurrent: is.flag,
  device: is.textOrEmpty,
  terminal: is.textOrEmpty,
  ip: is.textOrEmpty,
  location: is.textOrEmpty,
  time: is.maybe(is.time),
})
export type LoginRecord = is.Checked<typeof login>

export const loginPage = is.record({
  page: is.maybe(is.number),
  rows: is.maybe(is.number),
  total: is.maybe(is.number),
  data: is.rows(login),
})

/** An entry of the address book. */
export const address = is.record({
  id: is.id,
  currency: is.text,
  chain: is.textOrEmpty,
  remark: is.textOrEmpty,
  address: is.text,
  withdrawTag: is.maybe(is.text),
})
export type Address = is.Checked<typeof address>

export const passkey = is.record({
  id: is.maybe(is.id),
  credentialId: is.text,
  name: is.textOrEmpty,
  createTime: is.maybe(is.time),
  lastTime: is.maybe(is.time),
})
export type Passkey = is.Checked<typeof passkey>

/** A message to the user. */
export const message = is.record({ content: is.text, time: is.maybe(is.time) })
export type Message = is.Checked<typeof message>

/** A reward task. Names by language are joined by ";". */
export const task = is.record({
  ...nativeTarget,
  id: is.text,
  name: is.textOrEmpty,
  subname: is.textOrEmpty,
  /** 5 is the daily check-in. */
  type: is.maybe(is.number),
  /** 2 is for new users. */
  category: is.maybe(is.number),
  /** -1 to do, 0 to be claimed, above 0 finished. */
  status: is.or(is.number, -1),
  userActivityId: is.maybe(is.id),
  prizeValue: is.maybe(is.id),
  currency: is.textOrEmpty,
  /** The platforms that it is meant for, joined by ",". */
  platform: is.textOrEmpty,
  createTime: is.maybe(is.time),
  expireTime: is.maybe(is.time),
  isVisible: is.flag,
  /** The path to call when the user takes part. */
  href: is.textOrEmpty,
})
export type Task = is.Checked<typeof task>
