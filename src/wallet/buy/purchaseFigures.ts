import type { PaymentMethod } from '@/account/Payment'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'

/** Whether the user enters the fiat amount or the coin quantity. The number ends the key of the mode's name. */
export const BUY_INPUT_TYPE = { AMOUNT: 2, QUANTITY: 3 } as const
export type EntryMode = (typeof BUY_INPUT_TYPE)[keyof typeof BUY_INPUT_TYPE]

type Terms = Partial<Pick<PaymentMethod, 'price' | 'quotaMin' | 'quotaMax'>>

const { AMOUNT, QUANTITY } = BUY_INPUT_TYPE

export const otherMode = (mode: EntryMode) => (mode === AMOUNT ? QUANTITY : AMOUNT)

/** Decimals and limits of one mode. */
function scaleOf(mode: EntryMode, coin: string, { price, quotaMin, quotaMax }: Terms) {
  const digits = mode === AMOUNT || coin === 'USDT' ? 2 : 4
  const write = (value: Figure) => cutPadded(value, digits)
  const limit = (quota: Figure) => write(decimalOf(quota).div((mode === QUANTITY && price) || 1))
  return { digits, write, min: limit(quotaMin), max: limit(quotaMax) }
}

/** The figures for an entry under a provider's terms. */
export function purchaseFigures(entry: string, mode: EntryMode, coin: string, terms: Terms = {}) {
  const own = scaleOf(mode, coin, terms)
  const other = scaleOf(otherMode(mode), coin, terms)
  const { price = 0 } = terms
  const value = decimalOf(entry)
  const converted = other.write(price && (mode === AMOUNT ? value.div(price) : value.times(price)))

  // Both sides are cut, so a converted limit would fall just short of the other side's limit.
  const counterpart = () => {
    if (decimalOf(converted).lt(other.min)) return other.min
    if (decimalOf(converted).gt(other.max)) return other.max
    if (value.eq(own.min)) return other.min
    return value.eq(own.max) ? other.max : converted
  }
  const sliderMax = price && decimalOf(own.max).gte(own.min) ? own.max : own.min
  return {
    ...own,
    converted,
    counterpart: counterpart(),
    sliderMax,
    isTooLow: value.lt(own.min),
    isTooHigh: value.gt(own.max),
    canBuy: !!entry && !!price && value.gte(own.min) && value.lte(sliderMax),
  }
}
