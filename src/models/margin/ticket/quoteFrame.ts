import { numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { decimal } from '../decimals'
import type { ProductConfig } from '../products/Item'

/** The quote object of the chart channel, as far as the models read it. */
export type QuoteFrame = {
  symbol: string
  price?: Figure
  prev?: Figure
  settle_price_yes?: Figure
  close?: Figure
  volume?: number
  one_hour_percentage?: number
  eight_hour_percentage?: number
  seven_day_percentage?: number
  thirty_day_percentage?: number
  /** Seconds. */
  now?: number
}

/** The payload of a chart frame; nothing when there is none that can be read. */
export function readQuote(text?: string): QuoteFrame | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

/** The live price and its change. A fall reads -1.23%, a rise +1.20%, no change 0.00%. */
export function marketFigures(frame: QuoteFrame, priceDigit: number) {
  const price = decimal(frame.price)
  const candidates = [frame.prev, frame.settle_price_yes, frame.close].map(decimal)
  const reference = candidates.find((candidate) => !candidate.isZero()) ?? decimal(0)
  const isUp = price.gt(reference)
  const change = reference.isZero() ? reference : price.minus(reference).times(100).div(reference)
  return {
    price: numRoundToStr(price, '0', priceDigit),
    isUp,
    rate: `${isUp ? '+' : ''}${numRoundToStr(change, '0', 2)}%`,
  }
}

/** A product's coin and quote currency. */
export function pairOf({ type, code = '', name = '', currency = '' }: Partial<ProductConfig>) {
  const named = type === 'CH' ? name : code
  const isLeveraged = /\d[LS]_CC/.test(code)
  const crypto = code.includes(currency)
    ? named.replace(currency, '')
    : isLeveraged
      ? code.replaceAll('_CC', '')
      : code
  return { crypto, currency }
}
