import { figure } from '@/core/numbers/figure'

/** A price as the chart writes it; nothing for 0. */
export const keepTwoDecimal = (price: number) => (price ? figure(price, { digits: 2, commas: false }) : '')
