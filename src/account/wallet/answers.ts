import * as is from '@/core/net/answers'

/** The user's balances in one coin, under the server's field names. */
export const balances = is.record({
  currency: is.key,
  fullName: is.maybe(is.text),
  /** Without it the coin keeps its last balance, because 0 would be untrue. */
  money: is.maybe(is.number),
  frozen: is.maybe(is.number),
  game: is.maybe(is.number),
  eagle: is.maybe(is.number),
  lucky: is.maybe(is.number),
  prize: is.maybe(is.number),
})
export type Balances = is.Checked<typeof balances>
/** An empty list is valid, and so is none: a new user has nothing. */
export const balanceList = is.where(
  is.legible(is.list(balances)),
  (list) => !list.length || list.some(({ money }) => money !== undefined),
)

export const chain = is.record({
  chain: is.textOrEmpty,
  chainShow: is.textOrEmpty,
  /** Names the chain in withdrawals and address requests. */
  mainnet: is.text,
  currency: is.maybe(is.text),
  rechargeMin: is.maybe(is.figure),
  withdrawMin: is.maybe(is.figure),
  withdrawMax: is.maybe(is.figure),
  withdrawFee: is.maybe(is.figure),
  /** Whether a tag or memo is needed. */
  withdrawTag: is.maybe(is.flag),
})
export type Chain = is.Checked<typeof chain>

/** Prices by currency code. At a price of 0, the user's money would seem to be gone. */
export const rates = is.byKey(is.where(is.figure, (price) => Number(price) > 0))
export type Rates = is.Checked<typeof rates>

export const transferLimit = is.record({ withdrawMin: is.maybe(is.number), withdrawMax: is.maybe(is.number) })

/** One movement of money. Each history sends some of these fields. */
const movement = is.some({
  id: is.id,
  /** 100 is money in, 200 money out. */
  type: is.number,
  status: is.number,
  /** The other account of a transfer, and the kind of balance that moved. */
  bizType: is.number,
  assetType: is.number,
  money: is.figure,
  currency: is.text,
  srcMoney: is.figure,
  srcCurrency: is.text,
  explain: is.text,
  createTime: is.time,
  handleTime: is.time,
  finishTime: is.time,
  chain: is.text,
  /** The hash on the chain, under either name. */
  payOrder: is.text,
  txid: is.text,
  /** The address on the chain, and the user who received a send. */
  bankCard: is.text,
  address: is.text,
  userRemark: is.text,
})
export type Movement = is.Checked<typeof movement>

/** One page of a history and how many records there are in all. */
export const historyPage = is.record({ data: is.list(movement), total: is.maybe(is.number) })
export type Page = is.Checked<typeof historyPage>
