/** The type of the getters that `addGetters` makes from a table. */
export type Getters<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends (self: never) => infer Value ? Value : never
}

/** Gives a class one getter for each entry of a table. For long lists of one-line getters. */
export function addGetters<Self>(Class: { prototype: Self }, table: Record<string, (self: Self) => unknown>) {
  for (const [name, get] of Object.entries(table)) {
    Object.defineProperty(Class.prototype, name, {
      get() {
        return get(this)
      },
    })
  }
}
