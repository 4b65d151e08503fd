/** The spans of the statistics, in hours. */
export const INTERVALS = [1, 4, 12, 24] as const
