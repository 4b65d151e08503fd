import type { Raw } from './raw'

/** A contract's mark price, index price and funding rate. They change together, many times a second. */
export type Marks = { flagPrice?: Raw; indexPrice?: Raw; fundRate?: Raw }

export const noMarks: Marks = { flagPrice: '0', indexPrice: '0', fundRate: '0' }
