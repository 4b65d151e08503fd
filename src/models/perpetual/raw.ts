import { readNumber } from '@/core/numbers/decimalText'

export { cut as parseFixedNum } from '@/core/numbers/cut'

/** A figure as the servers send it. */
export type Raw = number | string | null | undefined

/** A raw figure as a finite number. Null and undefined give 0; a figure that can't be read gives the fallback. */
export function parseNum(value: unknown, fallback = 0): number {
  if (value === null || value === undefined) return 0
  const number = readNumber(value as Raw)
  return Number.isFinite(number) ? number : fallback
}

export const notNegative = (value: unknown) => Math.max(0, parseNum(value))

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

/** The named fields of a record; a missing one is undefined. */
export const picked = <Name extends string>(record: object | null | undefined, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, (record as Record<string, unknown>)?.[name]])) as Record<
    Name,
    Raw
  >

/** Whether two records differ in one of the named fields. */
export const differ = <Fields>(known: Fields | undefined, given: Fields, names: readonly (keyof Fields)[]) =>
  names.some((name) => known?.[name] !== given[name])
