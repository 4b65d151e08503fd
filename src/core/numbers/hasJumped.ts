import { decimalOf, type Figure } from './math'

/** How far a figure follows the market from one price to the next, as a share. */
const usualMove = 0.01

/** Whether a figure has changed so much by itself that nobody may send it before they have read it. */
export const hasJumped = (from: Figure, to: Figure) =>
  decimalOf(to).minus(decimalOf(from)).abs().gt(decimalOf(from).abs().times(usualMove))
