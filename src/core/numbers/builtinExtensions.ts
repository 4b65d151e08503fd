import type { RoundMode } from './decimalText'
import { listOperations } from './listOperations'
import type { Decimal, Figure } from './math'
import { numberOperations } from './numberOperations'
import type { StepMode } from './steps'
import { textOperations } from './textOperations'

/** What numbers and texts have in common. */
interface FigureOperations {
  add(value?: Figure): number
  sub(value?: Figure): number
  mul(value?: Figure): number
  div(value?: Figure): number
  toFullNum(digits?: number): string
  toCurrency(): string
  numRound(
    digits?: Figure,
    fallback?: string,
    isUnpadded?: boolean,
    isAsIs?: boolean,
    mode?: RoundMode,
    fallbackDigits?: Figure,
  ): string
  toCommaUint(
    digits?: Figure,
    unit?: string,
    fallback?: string,
    isUnpadded?: boolean,
    isAsIs?: boolean,
    mode?: RoundMode,
    fallbackDigits?: Figure,
  ): string
  decimal(): Decimal
  parseTopDigit(): number
  toDigit(): string
  parseStep(step?: Figure, mode?: StepMode): number
}

declare global {
  interface Number extends FigureOperations {
    max(value?: Figure): number
    min(value?: Figure): number
    ceil(digits?: number): number
    round(digits?: number): number
    floor(digits?: number): number
    trunc(digits?: number): number
    toFullNumStr(): string
  }
  interface String extends Omit<FigureOperations, 'sub'> {
    sub(value: Figure): number
    parseNumStr(fallback?: string): string
    ellipsize(length?: number): string
    toRandomHEX(opacity?: number): string | undefined
  }
  interface Array<T> {
    unique(): T[]
    remove(item: T, isOnlyFirst?: boolean): void
    last(): T | undefined
    filterPromise(isKept: (item: T) => Promise<boolean>): Promise<T[]>
    min(dimension?: number): T
    max(dimension?: number): T
    generateDigitList(): number[]
    generateDigitScaleList(): string[]
  }
}

/** Attached without being enumerable, so that loops over lists and texts don't meet them. */
const attach = (prototype: object, operations: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(operations)) {
    Object.defineProperty(prototype, name, { value, configurable: true, writable: true, enumerable: false })
  }
}

attach(Number.prototype, numberOperations)
attach(String.prototype, textOperations)
attach(Array.prototype, listOperations)
