/*
 * Checks that values and step counts convert into each other without losing a step to rounding.
 */
import { nearestStep, ratioOf, stepsBehind, valueAt } from './places'

const range = { min: 0, max: 10.123456 }

it('finds steps exactly despite floating-point error', () => {
  // The values at the five marks of a four-step slider.
  const steps = Array.from({ length: 5 }, (_, at) => valueAt(at / 4, range))
  expect([steps[0], steps[4]]).toEqual([0, 10.123456])
  expect(steps.map((value) => stepsBehind(ratioOf(value, range), 4))).toEqual([0, 1, 2, 3, 4])
  // Halfway between two steps the upper one is the nearer.
  expect(nearestStep(ratioOf(125, { min: 0, max: 1000 }), 4)).toBe(0.25)
  // An empty range has no width to divide by.
  expect(ratioOf(5, { min: 3, max: 3 })).toBe(0)
})
