const max = 999
const decimal = /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i

/** Parses a typed number: 1 if it is invalid, and at most 999. */
export const typedNumber = (text: string) => (decimal.test(text.trim()) ? Math.min(Number(text), max) : 1)

export const typedInteger = (text: string) => Math.abs(Math.floor(typedNumber(text)))
