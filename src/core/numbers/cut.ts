import { numRoundToStr } from './format'
import type { Figure } from './math'

// Cutting truncates decimals and never rounds up, so no cent is shown or sent that isn't there. Non-numbers
// give 0.

/** The figure truncated toward zero, as a text with exactly `digits` decimals. */
export const cutPadded = (value: Figure, digits: Figure): string => numRoundToStr(value, '0', digits)

/** The same as a number. */
export const cut = (value: Figure, digits: Figure): number => Number(cutPadded(value, digits))

/** The same as a text without trailing zeros. */
export const cutText = (value: Figure, digits: Figure): string => numRoundToStr(value, '0', digits, true)
