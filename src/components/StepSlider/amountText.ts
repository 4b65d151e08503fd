import { cutPadded } from '@/core/numbers/cut'
import { math } from '@/core/numbers/math'

/**
 * The amount at the thumb, cut to its decimals. The position is only a double, so the result is clamped to
 * the exact minimum and maximum.
 */
export function amountText(
  place: number,
  { min, max }: Record<'min' | 'max', number | string>,
  digit?: number,
) {
  const text = cutPadded(place >= Number(max) ? max : place, digit)
  return new math(text).lt(min) ? new math(min).toFixed() : text
}
