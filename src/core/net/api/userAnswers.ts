import * as is from '../answers'

/** A price alert. */
export const alert = is.record({
  id: is.id,
  isOpen: is.flag,
  /** 1 the price rises to, 2 it drops to. */
  model: is.number,
  type: is.text,
  rate: is.textOrEmpty,
  price: is.figure,
  symbol: is.text,
  createTime: is.numberOrZero,
})
export type Alert = is.Checked<typeof alert>

const amount = is.maybe(is.number)

/** One day of the margin account. */
const profitRow = is.record({
  snapshotDate: is.maybe(is.text),
  netIncome: amount,
  tradeVolume: amount,
  feeTotal: amount,
  deferFee: amount,
  withdraw: amount,
  deposit: amount,
})
export type ProfitRow = is.Checked<typeof profitRow>

export const profitReport = is.record({
  bettingProfit: is.maybe(is.rows(profitRow)),
  todayProfit: amount,
  todayServiceCharge: amount,
  todayDeferFee: amount,
  todayVolume: amount,
  dailyTransferIn: amount,
  dailyTransferOut: amount,
  money: amount,
  totalProfit: amount,
  cumulativeRoi: amount,
  cumulativeProfit: amount,
})
export type ProfitReport = is.Checked<typeof profitReport>
