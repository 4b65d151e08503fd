export const CHART_DAYS = 14
export const FETCH_RANGE = CHART_DAYS * 24 * 3_600_000
/** The minimum and maximum span of the zoom window, and its initial position, in percent of the time axis. */
export const SLIDER_MIN = 1
export const SLIDER_MAX = 100
export const STRAT = 0
export const END = 10
/** The space above and below the plot. */
export const TOP = 40
export const BOTTOM = 20

export const CHART_CONSTANTS = { CHART_DAYS, FETCH_RANGE, SLIDER_MIN, SLIDER_MAX, STRAT, END, TOP, BOTTOM }
