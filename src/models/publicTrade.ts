import * as is from '@/core/net/answers'

/** One trade of the market; direction 1 is a buy, everything else a sell. Perpetual sizes are contracts. */
export type PublicTrade = { direction: number; price: string; size: string; time: number }

const isPositive = (text?: string) => (is.read(is.number, text) ?? 0) > 0

/**
 * Parses a trade frame: direction, price, size, time and product code, joined by ",". Undefined when it is
 * malformed.
 */
export function readTrade(text: string): { code: string; trade: PublicTrade } | undefined {
  const [direction, price = '', size = '', time, code = ''] = text.split(',')
  if (![price, size, time].every(isPositive)) return undefined
  return { code, trade: { direction: Number(direction), price, size, time: Number(time) } }
}
