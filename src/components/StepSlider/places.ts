/** These helpers run on both the animation thread and the JS thread. */
export type Range = { min: number; max: number }

export function ratioOf(value: number, { min, max }: Range) {
  'worklet'
  return max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
}

/** The value at a fraction of the range. Both ends are exact, without floating-point error. */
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

/** How many steps the thumb has passed, allowing for floating-point error. */
export function stepsBehind(ratio: number, step: number) {
  'worklet'
  return Math.floor(ratio * step + 1e-9)
}
