import type { Card } from '../../card'
import type { ProductConfig } from '../products/Item'

/** The payload of a chart frame; nothing when there is none that can be read. */
export function readQuote(text?: string): Card | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined
  } catch {
    return undefined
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
