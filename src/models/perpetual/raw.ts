import { readNumber } from '@/core/numbers/decimalText'
import { numRoundToStr } from '@/core/numbers/format'

/** A figure as the servers send it. */
export type Raw = number | string | null | undefined

/** The finite number that a raw figure stands for. Nothing is 0; what can't be read is the fallback. */
export function parseNum(value: unknown, fallback = 0): number {
  if (value === null || value === undefined) return 0
  const number = readNumber(value as Raw)
  return Number.isFinite(number) ? number : fallback
}

export const notNegative = (value: unknown) => Math.max(0, parseNum(value))

/** The figure cut toward zero to so many decimals. */
export const parseFixedNum = (value: Raw, digits: number) => Number(numRoundToStr(value, '0', digits))

/** The same as a text without added zeros, for an input field. */
export const fixedText = (value: Raw, digits: number) => numRoundToStr(value, '0', digits, true)

/** The member of an enumeration that a value stands for, or its `NONE`. */
export function memberOf(members: Record<string, number>, value: unknown): number {
  const number = readNumber(value as Raw)
  return Object.values(members).includes(number) ? number : 0
}

/** The record with the changes in it, or the very same record when nothing differs. */
export function merged<Fields extends object>(record: Fields, changes: Partial<Fields>): Fields {
  const names = Object.keys(changes) as (keyof Fields)[]
  return names.some((name) => record[name] !== changes[name]) ? { ...record, ...changes } : record
}

/** The named fields of a record; those it lacks are there and unset. */
export const picked = <Name extends string>(record: object | null | undefined, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, (record as Record<string, unknown>)?.[name]])) as Record<
    Name,
    Raw
  >
