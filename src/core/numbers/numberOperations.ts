/*
 * Arithmetic, rounding and formatting for a number passed as `this`. Operands are read leniently,
 * and one that isn't a number becomes a neutral value: 0 for sums and comparisons, 1 for products
 * and quotients. Rounding goes through the shared `round` helper, while formatting and steps are
 * handed to the functions that texts use too, so both give the same output.
 */
import { fixedText, fullText, groupText, numberOr } from './decimalText'
import { exactProduct } from './exact'
import { numRoundToStr, toCommaUint } from './format'
import { type Figure, math } from './math'
import { parseStep, parseTopDigit, type StepMode, toDigit } from './steps'

/**
 * These names are also the keys looked up on Math.
 */
type Rounding = 'ceil' | 'round' | 'floor' | 'trunc'

/** Rounds with the point moved in the text, so that no binary error enters before the rounding. */
function round(value: number, digits: unknown, by: (value: number) => number): number {
  // Anything but a real number of digits, including none at all, means 2 decimals.
  const places = typeof digits === 'number' && !Number.isNaN(digits) ? digits : 2
  const shift = (number: number, by: number) => {
    // An exponent already in the text is added to, since "1e-7e2" would not parse. For 1.005 and 2
    // places, "1.005e2" is exactly 100.5, which rounds to 101 and moves back to 1.01; 1.005 * 100
    // would fall just below 100.5 and give 1.
    const [mantissa, exponent = 0] = String(number).split('e')
    return Number(`${mantissa}e${Number(exponent) + by}`)
  }
  return shift(by(shift(value, places)), -places)
}

/**
 * The result is a `function`, not an arrow, because it needs the `this` of its own call.
 */
const rounding = (name: Rounding) =>
  function (this: number, digits?: number) {
    return round(Number(this), digits, Math[name])
  }

/** A zero or non-numeric divisor counts as 1. */
const divisor = (value: Figure) => numberOr(value, 1) || 1

export const numberOperations = {
  add(this: number, value?: Figure) {
    return Number(this) + numberOr(value, 0)
  },
  sub(this: number, value?: Figure) {
    return Number(this) - numberOr(value, 0)
  },
  /** The one exact operation: 0.1 times 3 is 0.3. */
  mul(this: number, value?: Figure) {
    return exactProduct(Number(this), numberOr(value, 1))
  },
  div(this: number, value?: Figure) {
    return Number(this) / divisor(value)
  },
  max(this: number, value?: Figure) {
    // A missing operand takes part as 0, so (-3).max() is 0.
    return Math.max(Number(this), numberOr(value, 0))
  },
  min(this: number, value?: Figure) {
    return Math.min(Number(this), numberOr(value, 0))
  },
  ceil: rounding('ceil'),
  round: rounding('round'),
  floor: rounding('floor'),
  trunc: rounding('trunc'),
  toFullNum(this: number, digits = 0) {
    // toFixed throws outside 0 to 100 digits, so those give undefined. With 0 digits the number
    // keeps all its decimals.
    if (digits < 0 || digits > 100) return undefined
    return digits > 0 ? fixedText(Number(this), digits) : fullText(Number(this))
  },
  toFullNumStr(this: number) {
    return fullText(Number(this))
  },
  toCurrency(this: number) {
    return Number.isFinite(Number(this)) ? groupText(String(this)) : '0'
  },
  numRound(this: number, digits?: Figure, fallback?: string, ...rest: unknown[]) {
    return numRoundToStr(Number(this), fallback, digits, ...(rest as []))
  },
  toCommaUint(this: number, ...rest: unknown[]) {
    return toCommaUint(String(this), ...(rest as []))
  },
  decimal(this: number) {
    return new math(Number.isFinite(Number(this)) ? Number(this) : 0)
  },
  parseTopDigit(this: number) {
    return parseTopDigit(Number(this))
  },
  toDigit(this: number) {
    return toDigit(Number(this))
  },
  parseStep(this: number, step?: Figure, mode?: StepMode) {
    // An undefined mode falls back to 'trunc', and a missing step gives 0.
    return parseStep(Number(this), step, mode)
  },
}
