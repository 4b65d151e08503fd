import { makeAutoObservable, observableRef } from 'mobx'
import { type Card, cardFigures } from '../card'
import type { Item, PairConfig } from './Item'

/** Leveraged tokens, such as "BTC3L_CC". */
const isToken = (code: string) => /\d[LS]_CC/.test(code)

function coinsOf({ code, name = '', type = 'CH', currency }: PairConfig) {
  if (!currency || !code.includes(currency)) {
    return { crypto: isToken(code) ? code.replaceAll('_CC', '') : code, currency: '' }
  }
  return { crypto: (type === 'CH' ? name : code).replace(currency, ''), currency }
}

/** The quote card of one pair: last price, change and volume. */
export class Chart {
  readonly config: PairConfig
  readonly type: string
  readonly id: string
  readonly code: string
  readonly name: string
  readonly priceDigit: number
  readonly crypto: string
  readonly currency: string
  price: number | string = 0
  isUp = true
  rate = '0.00%'
  /** Whether the last move went up or down; null when there was trade without one. */
  flux: boolean | null = null
  volume = 0
  one_hour_percentage: number | undefined = 0
  eight_hour_percentage: number | undefined = 0
  seven_day_percentage: number | undefined = 0
  thirty_day_percentage: number | undefined = 0
  /** The last record as received, for the chart page. */
  quote: Partial<Card> = {}
  isFirstLoading = true

  constructor({ config }: Item) {
    this.config = config
    this.type = config.type ?? 'CH'
    this.id = config.code
    this.code = config.contractCode
    this.name = config.name
    this.priceDigit = config.priceDigit ?? 2
    const { crypto, currency } = coinsOf(config)
    this.crypto = crypto
    this.currency = currency
    makeAutoObservable(this, {
      config: false,
      type: false,
      id: false,
      code: false,
      name: false,
      priceDigit: false,
      crypto: false,
      currency: false,
      quote: observableRef,
    })
  }

  update(record?: Card) {
    this.isFirstLoading = false
    if (record?.symbol !== this.code) return
    const { price, isUp, rate } = cardFigures(record, this.priceDigit, 'ROUND')
    // The rounded price counts: a repeated 101.256, shown as 101.26, is no move.
    if (Number(price) !== Number(this.price)) this.flux = Number(price) > Number(this.price)
    else if (record.volume !== this.volume) this.flux = null
    this.quote = record
    this.price = price
    this.isUp = isUp
    this.rate = rate
    this.volume = record.volume ?? 0
    this.one_hour_percentage = record.one_hour_percentage
    this.eight_hour_percentage = record.eight_hour_percentage
    this.seven_day_percentage = record.seven_day_percentage
    this.thirty_day_percentage = record.thirty_day_percentage
  }
}
