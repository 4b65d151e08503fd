import dayjs from 'dayjs'

/** A whole number with a "0" before a single digit. */
export const completeNum = (value: number): number | string => (value < 10 ? `0${value}` : value)

/**
 * A date as text in the device's time, or in UTC. The first "y", "m", "d", "h", "i" and "s" of the pattern stand for
 * the date's parts; "i" is the minute.
 */
export function formatDate(date: Date, pattern = 'm-d h:i', isUtc = false): string {
  // Shifted so that its UTC fields show the device's local time.
  const shown = isUtc ? date : new Date(date.getTime() - date.getTimezoneOffset() * 60000)
  const parts: [string, number][] = [
    ['y', shown.getUTCFullYear()],
    ['m', shown.getUTCMonth() + 1],
    ['d', shown.getUTCDate()],
    ['h', shown.getUTCHours()],
    ['i', shown.getUTCMinutes()],
    ['s', shown.getUTCSeconds()],
  ]
  return parts.reduce((text, [letter, value]) => text.replace(letter, String(completeNum(value))), pattern)
}

/** The same for seconds, milliseconds or a date string. A missing or unreadable value means now. */
export function formatTime(
  value: number | string | null | undefined,
  pattern?: string,
  isUtc?: boolean,
): string {
  const text = String(value ?? '').replaceAll('-', '/')
  const number = Number(text)
  // The phones' JavaScript engine can't parse dates with "/".
  const time = text.length === 10 && number ? number * 1000 : number || dayjs(text).valueOf()
  return formatDate(new Date(time || Date.now()), pattern, isUtc)
}
