/** The answer of the initial configuration, as far as the app reads it. */
export type InitialConfig = {
  /** "code:name" of every margin and spot product. */
  names: string[]
  /** Member codes are joined by ";". */
  group: { code: string; name: string; list: string }[]
  zones: { code: string; list: string }[]
  /** The quote hosts and the perpetual quote hosts. */
  quoteDomainList: string[][]
  brand?: Record<string, unknown>
}
