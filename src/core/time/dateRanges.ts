/** The ranges that history and profit screens offer. Each value is its own name. */
const named = <const Names extends readonly string[]>(...names: Names) =>
  Object.freeze(Object.fromEntries(names.map((name) => [name, name]))) as {
    readonly [Name in Names[number]]: Name
  }
const isOneOf = (table: Record<string, string>) => (value: unknown) =>
  Object.values<unknown>(table).includes(value)

export const DAYILY_TIME_TYPES = named('1M', '3M', '1Y', 'Customize')
// Listed explicitly: iterating over the object would put numeric keys first.
export const dayilyTimeTypes = ['1M', '3M', '1Y', 'Customize'] as const

export const DATES_TYPE = named('LastThirtyDays', 'LastNinetyDays', 'LastOneYear', 'Customize')
export const noCustomizeDatesTypeList = ['LastThirtyDays', 'LastNinetyDays', 'LastOneYear'] as const
export const isDatesType = isOneOf(DATES_TYPE)

export const CUSTOMIZED_DATES_TYPE = named(
  'LastSevenDays',
  'LastThirtyDays',
  'LastNinetyDays',
  'LastOneYear',
  'Customize',
)
export const isCustomizedDatesType = isOneOf(CUSTOMIZED_DATES_TYPE)

export const DAYILY_PROFIT_AND_LOSS_SWITCH_TYPE = named('Chart', 'Calendar')
export const dayilyProfitAndLossSwitchTypes = ['Chart', 'Calendar'] as const
