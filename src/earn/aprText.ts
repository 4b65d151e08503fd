import { safeToFixed } from '@/core/numbers/fixed'
import type { EarnProduct } from './EarnProduct'

/** A product's estimated rate in whole percent. */
export const aprText = ({ estimateApr }: EarnProduct) => safeToFixed({ value: estimateApr, suffix: '%' })
