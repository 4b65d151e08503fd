import { typedDecimal } from '@/core/numbers/typedDecimal'

/** What the price field keeps of a typed text: a leading minus, the digits and the first point. */
export const alertPrice = (typed: string) =>
  (typed.startsWith('-') ? '-' : '') + (typedDecimal(typed, Infinity, { secondPoint: 'drop' }) ?? '')
