import type { Deal } from '@/models/perpetual/deal/Deal'

/** A limit below the range is still being typed: what follows from it means nothing. */
export const isLimitWhole = ({ limitPrice, rangePrice }: Deal) =>
  limitPrice > 0 && limitPrice >= rangePrice.min
