type Answer = { message?: unknown; errmsg?: unknown }

const unnamed = '断言判断错误'

/** Whether a value is present: not null, undefined or "null". In strict mode also not "". */
export const legal = (value: unknown, isStrict = false): boolean =>
  value !== null && value !== undefined && value !== 'null' && !(isStrict && value === '')

const messageOf = ({ message, errmsg }: Answer) =>
  legal(message) ? message : legal(errmsg) ? errmsg : undefined

/** Throws when the condition fails: the error's message as an error object, or as it is. */
export function assert(condition: unknown, error?: unknown, isRaw = false): asserts condition {
  if (condition) return
  const message = error && typeof error === 'object' ? (messageOf(error) ?? error) : error
  throw isRaw ? message : new Error(String(message || unnamed))
}

/** Throws when the condition fails: the answer's message, or a copy of the whole answer with it as `msg`. */
export function httpAssert(condition: unknown, answer?: unknown, isRaw = false): asserts condition {
  if (condition) return
  const record = answer && typeof answer === 'object' ? (answer as Answer) : {}
  const msg = messageOf(record)
  throw isRaw ? { ...record, msg } : (msg ?? unnamed)
}
