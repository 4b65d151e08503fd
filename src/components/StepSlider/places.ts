/** Worked out on the animation thread as well as on ours. */
export type Range = { min: number; max: number }

export function ratioOf(value: number, { min, max }: Range) {
  'worklet'
  return max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
}

/** The value at a share of the range; its ends exactly, whatever the floating point makes of the way there. */
export function valueAt(ratio: number, { min, max }: Range) {
  'worklet'
  if (ratio <= 0) return min
  return ratio >= 1 ? max : min + ratio * (max - min)
}

/** The nearest of the evenly spread steps, the upper one where two are equally near. */
export function nearestStep(ratio: number, step: number) {
  'worklet'
  return Math.round(ratio * step) / step
}

/** How many steps lie behind the thumb; a step that floating point has just missed counts. */
export function stepsBehind(ratio: number, step: number) {
  'worklet'
  return Math.floor(ratio * step + 1e-9)
}
