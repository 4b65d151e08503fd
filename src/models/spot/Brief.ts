import type { Figure } from '@/core/numbers/math'
import { changeText, rateText } from '../change'
import { describeProduct } from '../describeProduct'
import { Flux } from '../Flux'
import type { PairConfig } from './Item'

/**
 * One quote row. Thousands of them change many times a second, so only `flux` is observable: lists redraw with
 * the change counter of the global store.
 */
export class Brief {
  readonly id: string
  readonly name: string
  readonly des: string
  readonly code: string
  readonly baseCurrency?: string
  readonly currency?: string
  price: Figure = 0
  prev: Figure = 0
  isUp = true
  buyVolume?: string
  sellVolume?: string
  max?: string
  min?: string
  total?: string
  gap: string | null = null
  rate = '0.00%'
  /** Whether the last move went up or down; null when the price stayed. */
  private readonly direction = new Flux(null)
  /** The prices as numbers. */
  private last = 0
  private reference = 0

  constructor(config: PairConfig) {
    this.id = config.code
    this.name = config.name
    this.des = describeProduct(config.code, config.name)
    this.code = config.contractCode
    this.baseCurrency = config.baseCurrency
    this.currency = config.currency
  }

  get flux() {
    return this.direction.get()
  }

  /** Takes the fields that follow the code in a record. */
  insert(
    _isRise: string | undefined,
    price: string | undefined,
    prev?: string,
    _bid?: string,
    buyVolume?: string,
    _ask?: string,
    sellVolume?: string,
    max?: string,
    min?: string,
    total?: string,
  ) {
    const last = Number(price)
    this.wave(price, last)
    this.price = price
    this.prev = prev
    this.buyVolume = buyVolume
    this.sellVolume = sellVolume
    this.max = max
    this.min = min
    this.total = total
    this.last = last
    this.reference = Number(prev)
    this.isUp = this.last > this.reference
  }

  wave(price: Figure, last = Number(price)) {
    const isSame = this.price === null || price === this.price
    this.direction.set(isSame ? null : last > this.last)
  }

  calculateGap() {
    if (this.prev === null || this.prev === undefined) return
    this.gap = changeText(this.last, this.reference, this.isUp)
  }

  calculateRate() {
    if (this.prev === null || this.prev === undefined) return
    this.rate = rateText(this.last, this.reference, this.isUp)
  }
}
