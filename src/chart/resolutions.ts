export type Resolution = {
  /** As it is stored and sent: "1" is a minute, "1m" a month. */
  value: string
  label: string
  /** The length of a bar; that of a month is the longest. */
  minutes: number
}

export const [day, week, month] = [1440, 7 * 1440, 31 * 1440]

export const line: Resolution = { value: 'line', label: 'Line', minutes: 1 }

export const resolutions: Resolution[] = [
  line,
  { value: '1', label: '1m', minutes: 1 },
  { value: '5', label: '5m', minutes: 5 },
  { value: '15', label: '15m', minutes: 15 },
  { value: '30', label: '30m', minutes: 30 },
  { value: '60', label: '1h', minutes: 60 },
  { value: '120', label: '2h', minutes: 120 },
  { value: '4h', label: '4h', minutes: 240 },
  { value: '1d', label: '1D', minutes: day },
  { value: '1w', label: '1W', minutes: week },
  { value: '1m', label: '1M', minutes: month },
]

/** The resolutions of the Flarion page's interval bar, by its index. The first is that page's own line chart. */
export const CHART_RESOLUTIONS = ['', '15', '60', '240', '1d', '1', '5', '30', '120', '1w', '1m']

/** The Flarion page stores four hours as "240". An unknown value gives the line view. */
export const resolutionOf = (type?: string) =>
  resolutions.find(({ value }) => value === (type === '240' ? '4h' : type)) ?? line
