/*
 * Relates the display formatting of 1,000 prices to plain toFixed.
 */
import { numberWithCommas, numRoundToStr } from '@/core/numbers/format'
import { figure, timeRatio } from './figure'

/**
 * Grows from about 0.012 to some 46 million.
 */
const prices = Array.from({ length: 1000 }, (_, index) => 0.012345 * 1.0223 ** index)

const shown = timeRatio(
  () => prices.map((price) => numberWithCommas(numRoundToStr(price, '0', 2))),
  () => prices.map((price) => price.toFixed(2)),
)
figure('a price cut and grouped for display, to toFixed', shown, 5)
