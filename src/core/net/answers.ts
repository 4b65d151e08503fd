import i18next from 'i18next'

/*
 * The shapes that answers are checked against where they enter:
 *
 *   import * as is from '@/core/net/answers'
 *   const coin = is.record({ code: is.key, money: is.figure, remark: is.maybe(is.text) })
 *   type Coin = is.Checked<typeof coin>
 *   const { data } = await req.connect({ url, answer: is.data(is.rows(coin)) })
 */

const bad = Symbol('bad')

/** Returns the checked value, or `bad`. */
export type Shape<Value = unknown> = { readonly take: (value: unknown) => Value | typeof bad }
export type Checked<Of extends Shape> = Of extends Shape<infer Value> ? Value : never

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
const isWord = (value: unknown): value is number | string =>
  typeof value === 'string' || typeof value === 'number'

const only = <Value>(fits: (value: unknown) => value is Value): Shape<Value> => ({
  take: (value) => (fits(value) ? value : bad),
})
const anyRecord = only(isRecord)
const anyList = only<unknown[]>(Array.isArray)

/** A shape that transforms the checked value. */
export const mapped = <From, To>(shape: Shape<From>, map: (value: From) => To): Shape<To> => ({
  take(value) {
    const checked = shape.take(value)
    return checked === bad ? bad : map(checked)
  },
})

/** A shape with one more condition. */
export const where = <Value>(shape: Shape<Value>, holds: (value: Value) => boolean): Shape<Value> => ({
  take(value) {
    const checked = shape.take(value)
    return checked !== bad && holds(checked) ? checked : bad
  },
})

export const anything: Shape = { take: (value) => value }
/** A number or a decimal text, as it was sent: a text keeps all its digits. */
export const figure = only(isFigure)
/** A number or a decimal text, as a number. */
export const number = mapped(figure, Number)
/** A count of decimals that the number formats can take. */
export const digits = where(number, (count) => Number.isInteger(count) && count >= 0 && count <= 30)
/** A number or a text, as it was sent. */
export const id = only(isWord)
/** Milliseconds, as a number also when they come as a text; or a date text. */
export const time = mapped(id, (value) => (isFigure(value) ? Number(value) : value))
/** A text; a number becomes one. */
export const text = mapped(id, String)
/** A code that is safe as an object key: not empty, and not a built-in property name. */
export const key = where(text, (code) => code !== '' && !(code in Object.prototype))
/** A boolean, also sent as 1, 0 or a text. Missing means false. */
export const flag = mapped(anything, (value) => !!value && value !== '0' && value !== 'false')

/** An optional field: `undefined` when it is missing, null or invalid. */
export const maybe = <Value>(shape: Shape<Value>): Shape<Value | undefined> => ({
  take: (value) => (value === undefined ? undefined : read(shape, value)),
})

/** The same, but an invalid value makes the record invalid. */
export const unlessAbsent = <Value>(shape: Shape<Value>): Shape<Value | undefined> => ({
  take: (value) => (value === undefined || value === null ? undefined : shape.take(value)),
})

/** A field with a default for when it is missing, null or invalid. */
export const or = <Value, Fallback = Value>(
  shape: Shape<Value>,
  fallback: Fallback,
): Shape<Value | Fallback> => ({
  take(value) {
    const checked = shape.take(value)
    return checked === bad ? fallback : checked
  },
})

/** A text that may be missing: it is empty then. */
export const textOrEmpty = or(text, '')
/** A number that may be missing: it is 0 then. */
export const numberOrZero = or(number, 0)

type Fields = Record<string, Shape>
type Optional<Of extends Fields> = {
  [Name in keyof Of]: undefined extends Checked<Of[Name]> ? Name : never
}[keyof Of]
type Flat<Value> = { [Name in keyof Value]: Value[Name] }
type RecordOf<Of extends Fields> = Flat<
  { [Name in Exclude<keyof Of, Optional<Of>>]: Checked<Of[Name]> } & {
    [Name in Optional<Of>]?: Checked<Of[Name]>
  }
>

/** A record with these fields. Other fields pass unchecked and are not part of its type. */
export function record<Of extends Fields>(fields: Of): Shape<RecordOf<Of>> {
  const names = Object.keys(fields)
  const shapes = Object.values(fields)
  return {
    take(value) {
      if (!isRecord(value)) return bad
      const checked = { ...value }
      // A plain loop, because every frame passes here and a phone's script engine has no compiler.
      for (let at = 0; at < names.length; at += 1) {
        const name = names[at]!
        const field = shapes[at]!.take(value[name])
        if (field === bad) return bad
        if (field !== undefined || name in value) checked[name] = field
      }
      return checked as RecordOf<Of>
    },
  }
}

/** A record that the servers leave out, or send null for, when there is nothing in it. */
export const orEmpty = <Value>(shape: Shape<Value>): Shape<Value> => ({
  take: (value) => shape.take(value ?? {}),
})

/** A partial record for merging: missing or invalid fields are left out. */
export function some<Of extends Fields>(fields: Of) {
  const optional = Object.entries(fields).map(([name, shape]) => [name, maybe(shape)] as const)
  return mapped(record(Object.fromEntries(optional)), (all) =>
    Object.fromEntries(Object.entries(all).filter(([, value]) => value !== undefined)),
  ) as Shape<{ [Name in keyof Of]?: Checked<Of[Name]> }>
}

/** The status fields that any response may have. */
export const envelope = { code: maybe(number), message: maybe(text) }
/**
 * The response to a request that changes something. Its fields are optional, so a success never fails the
 * check.
 */
export const reply = record(envelope)
export type Reply = Checked<typeof reply>

/** The usual answer, with its payload in `data`. */
export const data = <Value>(shape: Shape<Value>): Shape<Reply & { data: Value }> =>
  record({ ...envelope, data: shape }) as Shape<Reply & { data: Value }>

/** A list with its invalid rows dropped. Anything but an array is invalid. */
export const rows = <Row>(row: Shape<Row>): Shape<Row[]> =>
  mapped(anyList, (list) => list.map(row.take).filter((checked): checked is Row => checked !== bad))

/** The same where the servers leave an empty list out, or send null for it. */
export const list = <Row>(row: Shape<Row>): Shape<Row[]> => ({ take: (value) => rows(row).take(value ?? []) })

/**
 * For the user's own money, positions and orders: a list without a single valid row is invalid. Taken for an
 * empty one, it would say that the user has none.
 */
export const legible = <Row>(shape: Shape<Row[]>): Shape<Row[]> => ({
  take(value) {
    const checked = shape.take(value)
    const isLost = checked !== bad && !checked.length && Array.isArray(value) && value.length > 0
    return isLost ? bad : checked
  },
})

/** A list or record with something in it, for what the app can't do without: an empty one fails, and is loaded again. */
export const filled = <Value extends object>(shape: Shape<Value>): Shape<Value> =>
  where(shape, (value) => Object.keys(value).length > 0)

/** A list of numbers, such as a price line. */
export const numbers = rows(number)

/** Values by code, without the bad ones. */
export const byKey = <Value>(value: Shape<Value>): Shape<Record<string, Value>> =>
  mapped(anyRecord, (all) =>
    Object.fromEntries(
      Object.entries(all).flatMap(([code, item]) => {
        const checked = value.take(item)
        return checked !== bad && !(code in Object.prototype) ? [[code, checked]] : []
      }),
    ),
  )

/** Returns the checked value, or throws like a failed request. */
export function check<Value>(shape: Shape<Value>, value: unknown): Value {
  const checked = shape.take(value)
  if (checked === bad) throw new UnreadableAnswer()
  return checked
}

/** Returns the checked value or undefined. For socket frames, which have no caller to throw to. */
export function read<Value>(shape: Shape<Value>, value: unknown): Value | undefined {
  const checked = shape.take(value)
  return checked === bad ? undefined : checked
}
