import { numRoundToStr } from '@/core/numbers/format'
import { math } from '@/core/numbers/math'

/**
 * The amount under the thumb, cut to its decimals. The thumb's place is no more than a double, so at its ends the
 * range itself counts: never less than its minimum, never a hair above its maximum.
 */
export function amountText(
  place: number,
  { min, max }: Record<'min' | 'max', number | string>,
  digit?: number,
) {
  const text = numRoundToStr(place >= Number(max) ? max : place, '0', digit)
  return new math(text).lt(min) ? new math(min).toFixed() : text
}
