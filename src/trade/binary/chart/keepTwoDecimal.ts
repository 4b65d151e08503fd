import { figure } from '@/core/numbers/figure'

/** A price as the chart shows it; empty for 0. */
export const keepTwoDecimal = (price: number) => (price ? figure(price, { digits: 2, commas: false }) : '')
