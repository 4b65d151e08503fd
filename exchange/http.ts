/*
 * Turns a request body into fields and checks the fields that a handler asks for. `readBody`
 * collects the whole body in memory and picks a parser by content type, and `Body.kind` records
 * which one ran. Handlers then pass a query or form through `take` and throw `Refusal` for input
 * they do not accept.
 */
import type { IncomingMessage } from 'node:http'

export type Fields = Record<string, string>
type Upload = { name: string; type: string; bytes: Buffer }

/** A refusal as the client gets to see it: HTTP 200 with this code and message in the envelope. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number | string = 500,
    readonly more: Record<string, unknown> = {},
  ) {
    super(message)
  }
}

/**
 * Plus signs are replaced before decoding: 'a+b%2Bc' becomes 'a b+c'. In the other order the
 * encoded plus would turn into a space as well.
 */
const decode = (text: string) => decodeURIComponent(text.replaceAll('+', ' '))

export function parseFields(text: string): Fields {
  const pairs = text
    .split('&')
    .filter(Boolean)
    .map((piece) => {
      // Only the first '=' separates, so 'a=b=c' gives `a` the value 'b=c'. A piece without '='
      // becomes a field with an empty value.
      const at = piece.indexOf('=')
      return at < 0 ? [decode(piece), ''] : [decode(piece.slice(0, at)), decode(piece.slice(at + 1))]
    })
  // When a name is repeated, the last value wins, unlike in multipart bodies.
  return Object.fromEntries(pairs)
}

function parseMultipart(body: Buffer, boundary: string) {
  const form: Fields = {}
  const files: Record<string, Upload> = {}
  // Latin-1 maps each byte to one character and back, so binary files survive the splitting as
  // text; decoding them as UTF-8 could destroy bytes.
  const text = body.toString('latin1')
  // The slice drops what precedes the first boundary and what follows the closing one.
  for (const part of text.split(`--${boundary}`).slice(1, -1)) {
    const split = part.indexOf('\r\n\r\n')
    const head = Buffer.from(part.slice(0, split), 'latin1').toString('utf8')
    // The offsets skip the four characters of the blank line after the headers and the line break
    // before the next boundary.
    const bytes = Buffer.from(part.slice(split + 4, -2), 'latin1')
    const name = /name="([^"]*)"/.exec(head)?.[1]
    if (name === undefined) continue
    const fileName = /filename="([^"]*)"/.exec(head)?.[1]
    if (fileName === undefined) {
      // Repeated parts of one name are one list.
      const value = decodeURI(bytes.toString('utf8'))
      form[name] = name in form ? `${form[name]},${value}` : value
    } else {
      files[name] = { name: fileName, type: /content-type: (.*)/i.exec(head)?.[1]?.trim() ?? '', bytes }
    }
  }
  return { form, files }
}

export type Body = {
  /** How the fields came. */
  kind: 'none' | 'form' | 'json' | 'multipart'
  form: Fields
  json: unknown
  files: Record<string, Upload>
}

export async function readBody(request: IncomingMessage): Promise<Body> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk)
  const body = Buffer.concat(chunks)
  const type = request.headers['content-type'] ?? ''
  const empty: Body = { kind: 'none', form: {}, json: undefined, files: {} }
  // An empty body counts as no body whatever its content type, so this test precedes the parsers.
  if (!body.length) return empty
  if (type.includes('json')) return { ...empty, kind: 'json', json: JSON.parse(body.toString('utf8')) }
  if (type.includes('x-www-form-urlencoded')) {
    return { ...empty, kind: 'form', form: parseFields(body.toString('utf8')) }
  }
  const boundary = /boundary="?([^";]+)/.exec(type)?.[1]
  if (boundary) return { ...empty, kind: 'multipart', ...parseMultipart(body, boundary) }
  throw new Refusal(`Body of an unknown kind: ${type}`)
}

/**
 * Reads the named fields of a request. A missing field is refused, and so is an unknown one, which is
 * probably a typo in the client. `_` is only a cache buster.
 */
export function take<Needed extends string, Optional extends string = never>(
  from: Fields,
  needed: Needed[],
  optional: Optional[] = [],
): Record<Needed, string> & Partial<Record<Optional, string>> {
  // Only presence is tested, so a needed field may still be an empty string.
  const missing = needed.filter((name) => !(name in from))
  if (missing.length) throw new Refusal(`Missing: ${missing.join(', ')}`)
  const known: string[] = ['_', ...needed, ...optional]
  const unknown = Object.keys(from).filter((name) => !known.includes(name))
  if (unknown.length) throw new Refusal(`Not known here: ${unknown.join(', ')}`)
  // The result is the object passed in, not a copy.
  return from as Record<Needed, string> & Partial<Record<Optional, string>>
}
