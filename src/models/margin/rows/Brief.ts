import { changeText, rateText } from '../../change'
import { Flux } from '../../Flux'
import type { ProductConfig } from '../products/Item'
import { priceOf } from './rowFrame'

const inPairs = (code: string) => `${code.split('USDT').join('/')}USDT`

/**
 * One quote row. Hundreds of them change with every frame, so only `flux` is observable: lists redraw with the row
 * counter of the global store, and the change is worked out when somebody looks.
 */
export class Brief {
  readonly id: string
  readonly name: string
  readonly des: string
  code: string
  price: number | string = 0
  private readonly direction = new Flux(undefined)
  /** The price as a number, for the next comparison. */
  private last = 0
  /** What the channel sent last, and its fields once somebody has asked for one. */
  private record?: string
  private fields?: string[]

  constructor({ code = '', name = '', contractCode = '' }: Partial<ProductConfig>) {
    this.id = code
    this.name = name
    this.des = code.includes('USDT') ? inPairs(code) : name
    this.code = contractCode
  }

  /** Direction of the last price move; none when the price stood still. */
  get flux() {
    return this.direction.get()
  }

  updateCode(code: string) {
    this.code = code
  }

  wave(price: number | string, next = Number(price)) {
    this.direction.set(this.price === price ? undefined : next > this.last)
    this.last = next
  }

  /** Takes a record in. One without a price changes nothing. */
  insert(record: string) {
    const price = priceOf(record)
    const next = Number(price)
    if (!price || Number.isNaN(next)) return
    this.wave(price, next)
    this.price = price
    this.record = record
    this.fields = undefined
  }

  /** The reference price of the change. */
  get prev() {
    return this.field(3) ?? 0
  }

  get buyVolume() {
    return this.field(5)
  }

  get sellVolume() {
    return this.field(7)
  }

  get max() {
    return this.field(8)
  }

  get min() {
    return this.field(9)
  }

  get total() {
    return this.field(10)
  }

  get isUp() {
    return !this.record || Number(this.price) > Number(this.prev)
  }

  /** None before the first frame. */
  get gap(): string | undefined {
    return this.record && changeText(this.price, this.prev, this.isUp)
  }

  get rate(): string {
    return rateText(this.price, this.prev, this.isUp)
  }

  private field(place: number): string | undefined {
    this.fields ??= this.record?.split(',')
    return this.fields?.[place]
  }
}
