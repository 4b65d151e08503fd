/*
 * Checks the slider's arithmetic on plain numbers, without rendering anything.
 */
import { floorFor, settle, startFloor } from './sliderFloor'

const limits = { minimumValue: 0, maximumValue: 100, step: 5 }

it('settles on whole steps, but reaches an end that is no multiple of the step', () => {
  expect(settle(37, limits)).toEqual({ floor: 0, value: 35 })
  expect(settle(100, limits)).toEqual({ floor: 0, value: 100 })
  const odd = { minimumValue: 12, maximumValue: 99, step: 5 }
  // The minimum 12 snaps down to 10, and a value of 10 is taken to mean the minimum itself.
  expect(settle(10, odd)).toEqual({ floor: 12, value: 12 })
  expect(settle(99, odd)).toEqual({ floor: 10, value: 99 })
})

it('begins its range where the value allows', () => {
  const late = { minimumValue: 90, maximumValue: 120, step: 1 }
  // A step of 1 is below 90, so the range starts at the minimum.
  expect([startFloor(late), floorFor(100, late)]).toEqual([90, 90])
  expect(startFloor({ ...late, minimumValue: 130 })).toBe(120)
})
