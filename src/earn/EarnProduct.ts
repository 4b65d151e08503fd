import type { EarnProduct as ProductRecord } from '@/core/net/api/earnAnswers'

export type EarnProduct = ProductRecord & {
  /** The yearly rate in percent, with the bonus; missing when one of its factors is. */
  estimateApr?: number
}
