export const isNullOrUndefined = (value: unknown): value is null | undefined =>
  value === null || value === undefined

/** An empty text and null read as 0. */
export const canConvertToNumber = (value: unknown): boolean => !Number.isNaN(Number(value))

/** Orders figures by size and other texts by the locale; a missing value equals everything. */
export function numericCheckCompare(a: unknown, b: unknown, locale?: string): number {
  if (isNullOrUndefined(a) || isNullOrUndefined(b)) return 0
  if (canConvertToNumber(a) && canConvertToNumber(b)) return Number(a) - Number(b)
  return String(a).localeCompare(String(b), locale)
}
