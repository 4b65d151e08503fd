import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'

/** An order's rate, given as a fraction, in percent with two decimals. */
export const orderAprText = (apr: Figure) =>
  figure(decimalOf(apr).times(100), { digits: 2, commas: false, suffix: '%' })
