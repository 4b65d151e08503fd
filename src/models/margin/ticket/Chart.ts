import { makeAutoObservable, observableRef } from 'mobx'
import type { Figure } from '@/core/numbers/math'
import { type Card, cardFigures } from '../../card'
import type { Item, ProductConfig } from '../products/Item'
import { pairOf } from './pairOf'

/** The quote card of a product: its live price and its changes over the hours and days. */
export class Chart {
  config: Partial<ProductConfig> = {}
  type = 'FT'
  id = ''
  code = ''
  name = ''
  priceDigit = 2
  crypto = ''
  currency = ''
  price: number | string = 0
  isUp = true
  rate = '0.00%'
  /** Direction of the last price move; none when only the volume moved. */
  flux?: boolean = undefined
  volume: number | undefined = 0
  one_hour_percentage: number | undefined = 0
  eight_hour_percentage: number | undefined = 0
  seven_day_percentage: number | undefined = 0
  thirty_day_percentage: number | undefined = 0
  /** The last payload, which the chart page gets as it came. */
  quote: Partial<Card> = {}
  isFirstLoading = true

  // Screens read these, but the quote channel doesn't carry them.
  timestamp = 0
  des = ''
  open = 0
  close = 0
  max = 0
  min = 0
  high_limit = 0
  low_limit = 0
  settle_price = 0
  settle_price_yes = 0
  isOpen = false
  buyPrice = 0
  buyVolume = 0
  sellPrice = 0
  sellVolume = 0

  constructor({ config }: Item) {
    const { type = 'FT', code = '', contractCode = '', name = '', priceDigit = 2 } = config
    Object.assign(this, { config, type, id: code, code: contractCode, name, priceDigit, ...pairOf(config) })
    makeAutoObservable(this, { config: observableRef, quote: observableRef })
  }

  update(frame?: Card) {
    this.isFirstLoading = false
    if (frame?.symbol !== this.code) return
    const market = cardFigures(frame, this.priceDigit)
    this.wave(frame.price, market.price, frame.volume)
    Object.assign(this, market)
    this.quote = frame
    this.volume = frame.volume
    this.one_hour_percentage = frame.one_hour_percentage
    this.eight_hour_percentage = frame.eight_hour_percentage
    this.seven_day_percentage = frame.seven_day_percentage
    this.thirty_day_percentage = frame.thirty_day_percentage
  }

  private wave(price: Figure, shown: string, volume?: number) {
    if (Number(price) !== Number(this.price)) this.flux = Number(shown) > Number(this.price)
    else if (volume !== this.volume) this.flux = undefined
  }
}
