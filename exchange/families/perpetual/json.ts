import { Refusal } from '../../http'
import type { Call } from '../../routes'

export type Json = Record<string, unknown>

/** Reads the required and optional fields of a JSON record, and rejects any others. */
export function taken(from: unknown, needed: string[], optional: string[] = []): Json {
  if (typeof from !== 'object' || !from || Array.isArray(from)) throw new Refusal('A JSON record is needed')
  const missing = needed.filter((name) => !(name in from))
  if (missing.length) throw new Refusal(`Missing: ${missing.join(', ')}`)
  const unknown = Object.keys(from).filter((name) => ![...needed, ...optional].includes(name))
  if (unknown.length) throw new Refusal(`Not known here: ${unknown.join(', ')}`)
  return from as Json
}

export function jsonOf(call: Call): unknown {
  if (call.kind !== 'json') throw new Refusal('Fields must come as JSON')
  if (Object.keys(call.query).length) throw new Refusal('Fields must not come in the address')
  return call.json
}

/** A field of a JSON record that must have one of the given values. */
export function oneOf<Value extends number | string>(
  from: Json,
  name: string,
  values: readonly Value[],
): Value {
  const found = values.find((value) => value === from[name])
  if (found === undefined) throw new Refusal(`${name} can't be ${from[name]}`)
  return found
}

/** A figure that must come as a plain decimal text. */
export function decimalText(from: Json, name: string): string {
  const text = from[name]
  if (typeof text !== 'string' || !/^\d+(\.\d+)?$/.test(text)) throw new Refusal(`${name} is no decimal text`)
  return text
}

export function positive(from: Json, name: string): number {
  const value = from[name]
  if (typeof value !== 'number' || !(value > 0)) throw new Refusal(`${name} must be a number above 0`)
  return value
}
