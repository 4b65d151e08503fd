import type { Card } from '../../card'
import type { ProductConfig } from '../products/Item'

/** The payload of a chart frame; nothing when there is none that can be read. */
export function readQuote(text?: string): Card | undefined {
  try {
    const card: Card | null = JSON.parse(text ?? 'null')
    return card && !(card.symbol in Object.prototype) ? card : undefined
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
