/** One entry of the exchange's coin list, as the server sends it. */
export type CoinRecord = {
  code: string
  id?: number | string
  /** The decimals with which amounts are shown. */
  scale?: number
  fullName?: string | null
  name?: string
  sort?: number
  unit?: string
  /** Marks a fiat currency. */
  fiatTender?: boolean
}
