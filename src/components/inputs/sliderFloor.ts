import { parseStep } from '@/core/numbers/steps'

type Limits = { minimumValue: number; maximumValue: number; step: number }

/** Where the slider's range begins before anybody has moved it. */
export function startFloor({ minimumValue, maximumValue, step }: Limits) {
  if (minimumValue === 0) return 0
  return step >= minimumValue ? step : Math.min(minimumValue, maximumValue)
}

/** Snaps to multiples of the step. A minimum that is no multiple is reached only at the very start. */
export function settle(value: number, limits: Limits) {
  const { minimumValue, maximumValue, step } = limits
  const snapped = parseStep(minimumValue, step)
  const isAtStart = value === snapped || (value === minimumValue && value === startFloor(limits))
  if (isAtStart) return { floor: minimumValue, value: minimumValue }
  return { floor: snapped, value: value < maximumValue ? parseStep(value, step) : maximumValue }
}

/** The lower end of the range for a value set by the parent. */
export function floorFor(value: number, limits: Limits) {
  const snapped = parseStep(limits.minimumValue, limits.step)
  return value === startFloor(limits) || value === snapped ? limits.minimumValue : snapped
}
