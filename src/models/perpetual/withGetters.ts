/** The class with one more getter for each entry of a table. */
export function withGetters<Self extends object, Arguments extends unknown[], Name extends string>(
  Base: new (...args: Arguments) => Self,
  getters: Record<Name, (self: Self) => number>,
) {
  const Extended = class extends (Base as unknown as new (...args: unknown[]) => object) {}
  for (const [name, get] of Object.entries<(self: Self) => number>(getters)) {
    Object.defineProperty(Extended.prototype, name, {
      get() {
        return get(this)
      },
    })
  }
  return Extended as unknown as new (
    ...args: Arguments
  ) => Self & Readonly<Record<Name, number>>
}
