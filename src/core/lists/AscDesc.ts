export const AscDesc = Object.freeze({ DEFAULT: 0, ASC: 1, DESC: 2 })
export type SortOrder = (typeof AscDesc)[keyof typeof AscDesc]

/** Whether a value, also as text, is one of the sort orders. */
export const isVaildAscDesc = (value: unknown): boolean =>
  value !== null && value !== undefined && Object.values<number>(AscDesc).includes(Number(value))
