/*
 * Derives the pair by text matching alone.
 */
import type { ProductConfig } from '../products/Item'

/** A product's coin and quote currency. */
export function pairOf({ type, code = '', name = '', currency = '' }: Partial<ProductConfig>) {
  const named = type === 'CH' ? name : code
  const isLeveraged = /\d[LS]_CC/.test(code)
  // "BTCUSDT" with "USDT" gives "BTC"; an empty currency matches every code and removes nothing.
  const crypto = code.includes(currency)
    ? named.replace(currency, '')
    : isLeveraged
      ? code.replaceAll('_CC', '')
      : code
  return { crypto, currency }
}
