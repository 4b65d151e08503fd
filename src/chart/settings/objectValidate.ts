const isNested = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

/** Whether the candidate has exactly the keys of the reference, with values of the same kinds. */
export function objectValidate<Shape>(reference: Shape, candidate: unknown): candidate is Shape {
  if (!isNested(reference)) return typeof candidate === typeof reference
  if (!isNested(candidate) || Array.isArray(candidate) !== Array.isArray(reference)) return false
  const keys = Object.keys(reference)
  return (
    keys.length === Object.keys(candidate).length &&
    keys.every((key) => objectValidate(reference[key], candidate[key]))
  )
}
