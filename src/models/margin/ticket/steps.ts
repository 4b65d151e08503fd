/** The size by which a field's stepper and slider move, such as 0.01 or 10. */
export type Step = number | string

/** 1, 0.1, 0.01 and so on, down to `digits` decimals. */
export const stepsTo = (digits: number) =>
  Array.from({ length: digits + 1 }, (_, index) => Number((0.1 ** index).toFixed(index)))

/** The index of a step in a range; the last index for a step that the range doesn't have. */
export const indexIn = (range: Step[], step: Step) => {
  const place = range.findIndex((candidate) => String(candidate) === String(step))
  return place < 0 ? range.length - 1 : place
}

/** The entry after the current one; after the last, or an unknown one, comes the first. */
export const after = <Entry>(list: Entry[], place: number) => list[(place + 1) % list.length]!

/** The same, given the current step instead of its index. */
export const stepAfter = (list: number[], step: Step) => after(list, list.indexOf(Number(step)))
