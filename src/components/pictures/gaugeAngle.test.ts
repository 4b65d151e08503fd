/*
 * Checks the middle, the ends, rates that are missing or out of range, and a band reaching above
 * the centre.
 */
import { gaugeAngle } from './gaugeAngle'

it.each([
  [50, 40, 0],
  [0, 40, -101.54],
  [-20, 40, -101.54],
  [undefined, 40, -101.54],
  [150, 40, 101.54],
  [100, 60, 78.46],
])('at rate %p under a mask of %i leans by %f degrees', (rate, mask, angle) => {
  expect(gaugeAngle(rate, 100, mask)).toBeCloseTo(angle, 2)
})
