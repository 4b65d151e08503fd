export const AscDesc = Object.freeze({ DEFAULT: 0, ASC: 1, DESC: 2 })

/** Whether a value, also as text, is one of the sort orders. */
export const isVaildAscDesc = (value: unknown): boolean =>
  value !== null && value !== undefined && Object.values<number>(AscDesc).includes(Number(value))
