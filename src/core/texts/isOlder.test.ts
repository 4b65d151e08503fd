/*
 * Versions compare part by part as numbers, so 2.10.0 is newer than 2.9.9, and a missing later
 * part matters just when the earlier ones are equal.
 */
import { isOlder } from './isOlder'

it.each([
  ['2.3.9', '2.4.0', true],
  ['2.10.0', '2.9.9', false],
  ['2.4.0', '2.4.0', false],
  ['2.4.0', '2.4.1', true],
  ['3.0.0', '2.9', false],
  ['beta.0.0', '1.0.0', true],
])('%s before %s: %s', (installed, announced, expected) => {
  expect(isOlder(installed, announced)).toBe(expected)
})

it.each([
  ['1.0.0', ''],
  ['3.0.1', '3.0'],
  ['1', '1.2.0'],
])('%s and %s cannot be compared', (installed, announced) => {
  expect(() => isOlder(installed, announced)).toThrow()
})
