const most = 999
const decimal = /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i

/** The number that a typed text stands for: 1 for what is none, and never more than 999. */
export const typedNumber = (text: string) => (decimal.test(text.trim()) ? Math.min(Number(text), most) : 1)

export const typedInteger = (text: string) => Math.abs(Math.floor(typedNumber(text)))
