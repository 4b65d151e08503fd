import i18next from 'i18next'
import * as v from 'valibot'

/*
 * The shapes that answers are checked against where they enter:
 *
 *   import * as is from '@/core/net/answers'
 *   const coin = is.record({ code: is.key, money: is.figure, remark: is.maybe(is.text) })
 *   type Coin = is.Checked<typeof coin>
 *   const { data } = await req.connect({ url, answer: is.data(is.rows(coin)) })
 */

export type Shape<Value = unknown> = v.GenericSchema<unknown, Value>
export type Checked<Of extends Shape> = v.InferOutput<Of>

/** An answer that can't be used: another status, a web page, broken JSON, a wrong shape. */
export class UnreadableAnswer extends Error {
  constructor() {
    super(i18next.t('network.loadFail'))
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const decimal = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i
const isFigure = (value: unknown): value is number | string =>
  (typeof value === 'number' || (typeof value === 'string' && decimal.test(value))) &&
  Number.isFinite(Number(value))
const isWord = (value: unknown) => typeof value === 'string' || typeof value === 'number'

/** A shape whose value is worked out from the checked one. */
export const mapped = <From, To>(shape: Shape<From>, map: (value: From) => To): Shape<To> =>
  v.pipe(shape, v.transform(map))

/** A shape with one more condition. */
export const where = <Value>(shape: Shape<Value>, holds: (value: Value) => boolean): Shape<Value> =>
  v.pipe(shape, v.check(holds))

export const anything: Shape = v.unknown()
/** A number or a decimal text, as it was sent: a text keeps all its digits. */
export const figure: Shape<number | string> = v.custom<number | string>(isFigure)
/** A number or a decimal text, as a number. */
export const number = mapped(figure, Number)
/** A count of decimals that the number formats can take. */
export const digits = where(number, (count) => Number.isInteger(count) && count >= 0 && count <= 30)
/** A number or a text, as it was sent. */
export const id: Shape<number | string> = v.custom<number | string>(isWord)
/** Milliseconds, as a number also when they come as a text; or a date text. */
export const time = mapped(id, (value) => (isFigure(value) ? Number(value) : value))
/** A text; a number becomes one. */
export const text = mapped(id, String)
/** A code that records are filed under: not empty, and no name that every object has. */
export const key = where(text, (code) => code !== '' && !(code in Object.prototype))
/** Yes or no, also as 1 or 0 and as a text; missing is no. */
export const flag: Shape<boolean> = v.pipe(
  v.optional(v.unknown(), false),
  v.transform((value) => !!value && value !== '0' && value !== 'false'),
)

/** A field that the record can do without: missing, null or bad, it is `undefined`. */
export const maybe = <Value>(shape: Shape<Value>) => v.fallback(v.optional(shape), undefined)

/** A field that has this value when it is missing, null or bad. */
export const or = <Value, Instead = Value>(shape: Shape<Value>, instead: Instead): Shape<Value | Instead> =>
  v.fallback<Shape<Value | Instead>, () => Value | Instead>(shape, () => instead)

/** A text that may be missing: it is empty then. */
export const textOrEmpty = or(text, '')
/** A number that may be missing: it is 0 then. */
export const numberOrZero = or(number, 0)

/** A record with these fields. Others pass unchecked, and its type doesn't know them. */
export const record = <Fields extends v.ObjectEntries>(
  fields: Fields,
): Shape<v.InferOutput<v.ObjectSchema<Fields, undefined>>> =>
  v.pipe(v.unknown(), v.check(isRecord), v.looseObject(fields))

/** A record that the servers leave out, or send null for, when there is nothing in it. */
export const orEmpty = <Value>(shape: Shape<Value>): Shape<Value> =>
  v.pipe(v.optional(v.nullable(v.unknown(), {}), {}), shape)

/** A record that is merged into what is known: a field that is missing or bad is left out of it. */
export function some<Fields extends Record<string, Shape>>(fields: Fields) {
  const optional = Object.entries(fields).map(([name, shape]) => [name, maybe(shape)] as const)
  return mapped(record(Object.fromEntries(optional)), (all) =>
    Object.fromEntries(Object.entries(all).filter(([, value]) => value !== undefined)),
  ) as Shape<{ [Name in keyof Fields]?: Checked<Fields[Name]> }>
}

/** What every answer may say of itself. */
export const envelope = { code: maybe(number), message: maybe(text) }
/** The answer to an act. Nothing in it can make a success look like a failure. */
export const reply = record(envelope)
export type Reply = Checked<typeof reply>

/** The usual answer, with its payload in `data`. */
export const data = <Value>(shape: Shape<Value>): Shape<Reply & { data: Value }> =>
  record({ ...envelope, data: shape })

/** A list without its bad rows. What is no list is bad. */
export const rows = <Row>(row: Shape<Row>): Shape<Row[]> =>
  mapped(v.custom<unknown[]>(Array.isArray), (list) =>
    list.flatMap((item) => {
      const result = v.safeParse(row, item)
      return result.success ? [result.output] : []
    }),
  )

/** The same where the servers leave an empty list out, or send null for it. */
export const list = <Row>(row: Shape<Row>): Shape<Row[]> => v.nullish(rows(row), () => [])

/** A list of numbers. Checked in one pass, because price lines bring tens of thousands. */
export const numbers = mapped(v.custom<unknown[]>(Array.isArray), (list) => list.filter(isFigure).map(Number))

/** Values by code, without the bad ones. */
export const byKey = <Value>(value: Shape<Value>): Shape<Record<string, Value>> =>
  mapped(v.custom<Record<string, unknown>>(isRecord), (all) =>
    Object.fromEntries(
      Object.entries(all).flatMap(([code, item]) => {
        const result = v.safeParse(value, item)
        return result.success && !(code in Object.prototype) ? [[code, result.output]] : []
      }),
    ),
  )

/** The checked value; throws as a failed load does. */
export function check<Value>(shape: Shape<Value>, value: unknown): Value {
  const result = v.safeParse(shape, value)
  if (!result.success) throw new UnreadableAnswer()
  return result.output
}

/** The checked value or nothing: for frames, which nobody waits for. */
export function read<Value>(shape: Shape<Value>, value: unknown): Value | undefined {
  const result = v.safeParse(shape, value)
  return result.success ? result.output : undefined
}
