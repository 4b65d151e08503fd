/*
 * Holds what one contract's page shows, as a MobX store fed by two paths. Chart messages go
 * through `update`, which takes the price, direction and change already worked out by the caller.
 * Mark price, index price and funding rate arrive as one object that is replaced whole, and the
 * getters read from it. The configuration is read through the contract's `Item`.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import type { Item } from './Item'
import { type Marks, noMarks } from './Marks'
import type { Raw } from './raw'

const figures = [
  'volume',
  'min',
  'max',
  'one_hour_percentage',
  'eight_hour_percentage',
  'seven_day_percentage',
  'thirty_day_percentage',
] as const

type Message = { symbol?: string; price?: Raw } & Partial<Record<(typeof figures)[number], number>>
type Derived = { price: string; isUp: boolean; rate: string }
type Info = Marks & { nextFundRateTime?: Raw }

/** The quote card of a contract's page: price, change, daily figures and funding. */
export class Chart {
  readonly id: string
  readonly code: string
  readonly name: string
  readonly crypto: string
  readonly currency: string
  readonly priceDigit: number
  isFirstLoading = true
  price: Raw = 0
  isUp = true
  rate = '0.00%'
  /** Direction of the last price move. */
  flux?: boolean = undefined
  volume = 0
  max = 0
  min = 0
  one_hour_percentage = 0
  eight_hour_percentage = 0
  seven_day_percentage = 0
  thirty_day_percentage = 0
  nextFundRateTime: Raw = 0
  private marks = noMarks
  /** The last message of this contract. */
  quote: Message = {}

  /**
   * The names cross over here: the configuration's `code` becomes `id`, and its `contractCode`
   * becomes `code`. For "BTC-USDT", `crypto` is "BTC" and `currency` is "USDT".
   */
  constructor(private readonly item: Item) {
    const { code = '', contractCode = '', name = '', currentPricePrecision = 2 } = item.config
    const [crypto = '', currency = ''] = contractCode.split('-')
    this.id = code
    this.code = contractCode
    this.name = name
    this.crypto = crypto
    this.currency = currency
    this.priceDigit = Number(currentPricePrecision)
    makeAutoObservable<this, 'item' | 'marks'>(this, {
      item: false,
      config: false,
      quote: observableRef,
      marks: observableRef,
    })
  }

  get flagPrice() {
    return this.marks.flagPrice
  }

  get indexPrice() {
    return this.marks.indexPrice
  }

  get fundRate() {
    return this.marks.fundRate
  }

  get config() {
    return this.item.config
  }

  /** Applies a chart message, with the price, direction and change derived from it. */
  update(message: Message | undefined, { price, isUp, rate }: Derived) {
    // This comes before the symbol check, so a missing message or one of another contract also
    // ends the first loading.
    this.isFirstLoading = false
    if (message?.symbol !== this.code) return
    this.quote = message
    // The price as it is shown counts: a repeated 101.256, shown as 101.25, is no move.
    this.flux = this.fluxTo(Number(price))
    // Must follow the call of `fluxTo`, which compares the new price with the one still stored
    // here.
    this.price = price
    this.isUp = isUp
    this.rate = rate
    for (const name of figures) this[name] = message[name] as number
  }

  /** Updates the given fields; the others stay. */
  updateConfig(values: Info = {}) {
    // Null counts as not given, like undefined, but a 0 replaces the old value.
    this.updateTimingPerpInfo({
      flagPrice: values.flagPrice ?? this.flagPrice,
      indexPrice: values.indexPrice ?? this.indexPrice,
      fundRate: values.fundRate ?? this.fundRate,
      nextFundRateTime: values.nextFundRateTime ?? this.nextFundRateTime,
    })
  }

  updateRealTimePerpPrice(marks: Marks) {
    this.marks = marks
  }

  updateTimingPerpInfo(values: Info) {
    this.updateRealTimePerpPrice(values)
    this.nextFundRateTime = values.nextFundRateTime
  }

  /**
   * Undefined stands for no move, and also for a price that is no finite number.
   */
  private fluxTo(price: number) {
    const current = Number(this.price)
    if (!Number.isFinite(price) || !Number.isFinite(current) || price === current) return undefined
    return price > current
  }
}
