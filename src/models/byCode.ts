/** An empty table for codes that come from outside. It inherits nothing, so "__proto__" is a code like any other. */
export const byCode = <Value>(): Record<string, Value> => Object.create(null)
