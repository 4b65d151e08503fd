import { parseStep } from '@/core/numbers/steps'

export type Limits = { minimumValue: number; maximumValue: number; step: number }

/** Where the slider's range begins before anybody has moved it. */
export function startFloor({ minimumValue, maximumValue, step }: Limits) {
  if (minimumValue === 0) return 0
  return step >= minimumValue ? step : Math.min(minimumValue, maximumValue)
}

/** Steps are whole multiples; only a thumb at the very start stands on a minimum that is none. */
export function settle(value: number, limits: Limits) {
  const { minimumValue, maximumValue, step } = limits
  const snapped = parseStep(minimumValue, step)
  const isAtStart = value === snapped || (value === minimumValue && value === startFloor(limits))
  if (isAtStart) return { floor: minimumValue, value: minimumValue }
  return { floor: snapped, value: value < maximumValue ? parseStep(value, step) : maximumValue }
}

/** The floor once the slider shows a value that its owner gave. */
export function floorFor(value: number, limits: Limits) {
  const snapped = parseStep(limits.minimumValue, limits.step)
  return value === startFloor(limits) || value === snapped ? limits.minimumValue : snapped
}
