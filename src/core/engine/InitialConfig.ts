import * as is from '../net/answers'

const brand = is.some({
  geetest: is.flag,
  iosUrl: is.text,
  androidUrl: is.text,
  iosVersion: is.text,
  androidVersion: is.text,
  androidVersionMe: is.text,
})

/** A number can't be a host. Taken for one, it would leave the app without prices until the next start. */
const host = is.where(is.text, (name) => /\D/.test(name))

/** The answer of the initial configuration, as far as the app reads it. */
export const initialConfig = is.record({
  /** "code:name" of every margin and spot product. */
  names: is.rows(is.where(is.text, (entry) => !!is.read(is.key, entry.split(':')[0]))),
  /** Member codes are joined by ";". */
  group: is.rows(is.record({ code: is.textOrEmpty, name: is.key, list: is.text })),
  zones: is.rows(is.record({ code: is.key, list: is.text })),
  /** The quote hosts and the perpetual quote hosts. Without a quote host the app has no prices. */
  quoteDomainList: is.where(is.rows(is.or(is.rows(host), [])), ([hosts]) => !!hosts?.length),
  brand: is.maybe(brand),
})
export type InitialConfig = is.Checked<typeof initialConfig>
