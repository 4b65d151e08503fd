import { computed } from 'mobx'

type Makers<Members> = { [Name in keyof Members]: () => Members[Name] }

/** A record whose members are worked out when somebody looks at them, and then once for all who do. */
export function lazily<Members extends object>(makers: Makers<Members>): Members {
  const record = {}
  for (const [name, make] of Object.entries(makers as Makers<Record<string, unknown>>)) {
    const member = computed(make)
    Object.defineProperty(record, name, { enumerable: true, get: () => member.get() })
  }
  return record as Members
}
