/** A record whose values are created when they are first read. */
export function lazyRecord<Value>(codes: string[], make: (code: string) => Value): Record<string, Value> {
  const record: Record<string, Value> = {}
  const define = (code: string, how: PropertyDescriptor) =>
    Object.defineProperty(record, code, { enumerable: true, configurable: true, ...how })
  for (const code of codes) {
    define(code, {
      get() {
        const value = make(code)
        define(code, { value })
        return value
      },
    })
  }
  return record
}
