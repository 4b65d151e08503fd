import { Refusal } from './http'

export const day = 86_400_000
/** The servers' clock is UTC+8, wherever this runs. */
const offset = 8 * 3_600_000

/** Times travel without a zone: "2026-05-01 00:00:00". */
export const timeText = (time: number) => new Date(time + offset).toISOString().slice(0, 19).replace('T', ' ')
export const dayText = (time: number) => timeText(time).slice(0, 10)

/** Milliseconds since the last midnight. */
export const timeOfDay = (time: number) => (time + offset) % day
/** From 0, Sunday. */
export const weekday = (time: number) => new Date(time + offset).getUTCDay()

export function momentOf(text: string) {
  if (!/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(text)) throw new Refusal(`Not a time: ${text}`)
  return Date.parse(`${text.replace(' ', 'T')}+08:00`)
}

/** The first and the last moment of a request's window. Without a text, that end is open. */
export const windowOf = (from?: string, to?: string) =>
  [from ? momentOf(from) : 0, to ? momentOf(to) + 999 : Infinity] as const
