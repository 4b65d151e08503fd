import { changeText, rateText } from '../../change'
import { describeProduct } from '../../describeProduct'
import { Flux } from '../../Flux'
import type { ProductConfig } from '../products/Item'
import { priceOf } from './rowFrame'

/**
 * One quote row. Hundreds of them change with every frame, so only `flux` is observable: lists re-render with
 * the global store's row counter, and the change is calculated only when it is read.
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
  /** The channel's last record. It is split into its fields when the first one is read. */
  private record?: string
  private fields?: string[]

  constructor({ code = '', name = '', contractCode = '' }: Partial<ProductConfig>) {
    this.id = code
    this.name = name
    this.des = describeProduct(code, name)
    this.code = contractCode
  }

  /** Direction of the last price move; undefined when the price did not change. */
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

  /** Applies a record. One without a price is ignored. */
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
