/*
 * Pins the one percent limit, measured from the old figure, for blank and negative figures too.
 */
import { hasJumped } from './hasJumped'

it.each([
  [100, 101, false],
  [100, 98.9, true],
  ['', 5, true],
  ['', '', false],
  [-100, -100, false],
  [-100, -102, true],
])('from %j to %j: %s', (from, to, isJump) => expect(hasJumped(from, to)).toBe(isJump))
