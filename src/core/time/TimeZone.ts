import { action, makeObservable, observable } from 'mobx'
import { keyValueStore } from '@/platform/keyValueStore'

const storageKey = 'utcOffset'

/**
 * The selectable zones. Each label maps to a region, with its daylight saving time. The chart uses another
 * name for two of them.
 */
const zones: Record<string, string> = {
  'UTC+12': 'Pacific/Auckland',
  'UTC+11': 'Pacific/Norfolk',
  'UTC+10': 'Australia/Brisbane',
  'UTC+9': 'Asia/Tokyo',
  'UTC+8': 'Asia/Shanghai',
  'UTC+7': 'Asia/Bangkok',
  'UTC+6': 'Asia/Dhaka',
  'UTC+5': 'Asia/Karachi',
  'UTC+4': 'Asia/Dubai',
  'UTC+3': 'Asia/Kuwait',
  'UTC+2': 'Europe/Paris',
  'UTC+1': 'Europe/London',
  'UTC+0': 'Atlantic/Reykjavik',
  'UTC-3': 'America/Sao_Paulo',
  'UTC-4': 'America/Caracas',
  'UTC-5': 'America/Lima',
  'UTC-6': 'America/Mexico_City',
  'UTC-7': 'America/Los_Angeles',
  'UTC-8': 'America/Juneau',
  'UTC-10': 'Pacific/Honolulu',
}
const chartZones: Record<string, string> = { 'UTC+6': 'Asia/Almaty' }

type Fields = Record<'year' | 'month' | 'day' | 'hour' | 'minute' | 'second', string>

const patterns: Record<string, (time: Fields) => string> = {
  'MM-DD HH:mm': ({ month, day, hour, minute }) => `${month}-${day} ${hour}:${minute}`,
  'MM-DD HH:mm:ss': ({ month, day, hour, minute, second }) => `${month}-${day} ${hour}:${minute}:${second}`,
  'HH:mm:ss': ({ hour, minute, second }) => `${hour}:${minute}:${second}`,
  'mm:ss': ({ minute, second }) => `${minute}:${second}`,
  'HH:mm': ({ hour, minute }) => `${hour}:${minute}`,
  'YYYY-MM-DD': ({ year, month, day }) => `${year}-${month}-${day}`,
  'DD/MM/YYYY': ({ year, month, day }) => `${day}/${month}/${year}`,
}
const wholeTime = ({ year, month, day, hour, minute, second }: Fields) =>
  `${year}-${month}-${day} ${hour}:${minute}:${second}`

/** Making a formatter costs far more than using it. */
const formatters = new Map<string | undefined, Intl.DateTimeFormat>()
function formatterOf(timeZone?: string) {
  const known = formatters.get(timeZone)
  if (known) return known
  const formatter = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
  })
  formatters.set(timeZone, formatter)
  return formatter
}

/** The zone in which the app shows times. The user chooses it; the default is the servers' zone. */
class DisplayTimeZone {
  private label = 'UTC+8'

  constructor() {
    makeObservable<this, 'label' | 'take'>(this, { label: observable, take: action })
    keyValueStore.getItem(storageKey).then(
      (label) => label && this.take(label),
      () => {},
    )
  }

  get utcOffset() {
    return this.label
  }

  setTimeZone(label: string) {
    this.take(label)
    keyValueStore.setItem(storageKey, label).catch(() => {})
  }

  /** The selectable labels, the current one first. */
  generateUtc(): string[] {
    return [this.label, ...Object.keys(zones).filter((label) => label !== this.label)]
  }

  timeZone(isChart = false): string | undefined {
    return (isChart && chartZones[this.label]) || zones[this.label]
  }

  createDateTime(time: number, isChart = false): Fields {
    const parts = formatterOf(this.timeZone(isChart)).formatToParts(time)
    const fields = Object.fromEntries(parts.map(({ type, value }) => [type, value])) as Fields
    // Some phones write midnight as 24.
    return fields.hour === '24' ? { ...fields, hour: '00' } : fields
  }

  /** Returns "--" for an invalid time, so that one bad row doesn't crash a screen. */
  formatTime(time: number, pattern = '', isChart = false): string {
    if (Number.isNaN(new Date(Number(time ?? Number.NaN)).getTime())) return '--'
    return (patterns[pattern] ?? wholeTime)(this.createDateTime(time, isChart))
  }

  formatDate(time: number): string {
    return this.formatTime(time, 'YYYY-MM-DD')
  }

  private take(label: string) {
    this.label = label
  }

  /** A date whose local fields show the current time at UTC plus `hours`. */
  getLocalTime(hours: number): Date {
    const there = new Date(Date.now() + hours * 3600000).toISOString()
    // Without its "Z", the text is read as local time.
    return new Date(there.slice(0, -1))
  }
}

export const TimeZone = new DisplayTimeZone()
