import { changeText, rateText } from '../change'
import type { ContractConfig } from './Item'
import type { Raw } from './raw'

/** One contract's quote row. Screens see a change because the global store republishes the rows. */
export class Brief {
  readonly code: string
  readonly name: string
  readonly isUsd = true
  readonly isOpen = false
  price: number | string = 0
  prev: number | string = 0
  isUp = true
  rate = '0.00%'
  gap?: string
  /** Direction of the last price move. */
  flux?: boolean
  buyVolume?: string
  sellVolume?: string
  max?: string
  min?: string
  total?: string
  flagPrice: Raw = 0
  indexPrice: Raw = 0
  fundRate: Raw = 0
  /** The frame that brought the last figures. */
  raw?: string

  constructor({ contractCode = '', name = '' }: Partial<ContractConfig>) {
    this.code = contractCode
    this.name = name
  }

  /** Takes the fields that follow the code in a record of the row channel. */
  insert(text: string, ...fields: string[]) {
    if (text === this.raw) return
    const [, price = 0, prev = 0, , buyVolume, , sellVolume, max, min, total] = fields
    this.wave(price)
    Object.assign(this, { raw: text, price, prev, buyVolume, sellVolume, max, min, total })
    this.isUp = Number(price) > Number(prev)
    this.gap = changeText(price, prev, this.isUp)
    this.rate = rateText(price, prev, this.isUp)
  }

  updateCommonInfo({ flagPrice, indexPrice, fundRate }: Partial<Brief>) {
    this.flagPrice = flagPrice
    this.indexPrice = indexPrice
    this.fundRate = fundRate
  }

  private wave(price: number | string) {
    const change = Number(price) - Number(this.price)
    this.flux = Number.isFinite(change) && change !== 0 ? change > 0 : undefined
  }
}
