/** A record whose things are made when somebody first reads them. */
export function lazyRecord<Thing>(codes: string[], make: (code: string) => Thing): Record<string, Thing> {
  const record: Record<string, Thing> = {}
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
