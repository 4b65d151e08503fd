import { figure } from '@/core/numbers/figure'
import type { EarnProduct } from './EarnProduct'

/** A product's estimated rate in percent, with two decimals at most. */
export const aprText = ({ estimateApr }: EarnProduct) =>
  figure(estimateApr, { digits: 2, round: 'ROUND', trim: true, commas: false, suffix: '%' })
