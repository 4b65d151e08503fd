import { computed } from 'mobx'

type Getters<Members> = { [Name in keyof Members]: () => Members[Name] }

/** An object whose members are computed on first read and then shared by all readers. */
export function lazily<Members extends object>(getters: Getters<Members>): Members {
  const record = {}
  for (const [name, compute] of Object.entries(getters as Getters<Record<string, unknown>>)) {
    const member = computed(compute)
    Object.defineProperty(record, name, { enumerable: true, get: () => member.get() })
  }
  return record as Members
}
