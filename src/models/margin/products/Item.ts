import { createAtom } from 'mobx'
import { Cache } from '@/core/engine/Cache'
import * as is from '@/core/net/answers'
import { type ProductCharge, productFields } from '../../productAnswers'

/** A product's configuration as far as the models read it; any member may be missing until the server answers. */
export const productConfig = is.some({
  ...productFields,
  /** The coin whose logo the product has. */
  symbol: is.text,
  /** Whether positions may be held overnight, and the fee a day. */
  defer: is.flag,
  deferFee: is.number,
  /** Smallest and largest margin, leverage, stop-loss and take-profit ratio. */
  depositList: is.numbers,
  leverList: is.numbers,
  stopLossList: is.numbers,
  stopProfitList: is.numbers,
  /** Shortcuts of the leverage sheet. */
  leverShowList: is.numbers,
  /** The maximum value of one position, and of all positions in the product. */
  maxHoldOne: is.number,
  maxHoldAll: is.number,
})
export type ProductConfig = Required<is.Checked<typeof productConfig>>

export type Products = Record<string, Item>

/** One margin product. */
export class Item extends Cache<Partial<ProductConfig>, ProductCharge> {
  /** Whether the product is quoted in a currency that its own name ends in, such as BTCUSDT. */
  DC = false
  private firstZone = ''
  private readonly feeAtom = createAtom('fees')

  /** The zone that was written first; a product listed in several stays in that one. */
  get zone() {
    return this.firstZone
  }

  set zone(code: string) {
    this.firstZone ||= code
  }

  /** Whether the configuration must be fetched. */
  get shouldUpdate(): Promise<boolean> {
    return this.cache.then((isKept) => !isKept)
  }

  override get charge(): ProductCharge {
    this.feeAtom.reportObserved()
    return super.charge
  }

  override set charge(record: ProductCharge | undefined) {
    super.charge = record
    this.feeAtom.reportChanged()
  }

  override async setConfig(record: Partial<ProductConfig>) {
    await super.setConfig(record)
    const { currency } = this.config
    if (currency && this.id.includes(currency)) this.DC = true
  }
}
