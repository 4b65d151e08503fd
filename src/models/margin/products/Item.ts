import { createAtom } from 'mobx'
import { Cache } from '@/core/engine/Cache'

/** A product's configuration as far as the models read it; any member may be missing until the server answers. */
export type ProductConfig = {
  type: string
  code: string
  /** The product's code on the quote channels. */
  contractCode: string
  name: string
  priceDigit: number
  currency: string
  /** Whether positions may be held overnight, and the fee a day. */
  defer: boolean
  deferFee: number
  /** Smallest and largest margin, leverage, stop-loss and take-profit ratio. */
  depositList: number[]
  leverList: number[]
  stopLossList: number[]
  stopProfitList: number[]
  /** Shortcuts of the leverage sheet. */
  leverShowList: number[]
}

/** The fee's formula and its thousandths of a position's worth. */
export type ProductCharge = { chargeUnitList?: number[] }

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
