import * as is from '@/core/net/answers'

/** One entry of the exchange's coin list. */
export const coinRecord = is.record({
  code: is.key,
  id: is.maybe(is.id),
  /** The decimals with which amounts are shown. */
  scale: is.maybe(is.digits),
  fullName: is.maybe(is.text),
  name: is.maybe(is.text),
  sort: is.maybe(is.number),
  unit: is.maybe(is.text),
  /** Marks a fiat currency. */
  fiatTender: is.maybe(is.flag),
})
export type CoinRecord = is.Checked<typeof coinRecord>
