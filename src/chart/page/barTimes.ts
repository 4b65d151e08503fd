import { month } from '../resolutions'

const minute = 60_000
const halfMonth = (month * minute) / 2

/** When the bar after the one that began at `start` begins. */
export function nextStart(start: number, minutes: number): number {
  if (minutes !== month) return start + minutes * minute
  // The server's months may begin some hours before or after those of UTC.
  const middle = new Date(start + halfMonth)
  const firstOf = (months: number) => Date.UTC(middle.getUTCFullYear(), middle.getUTCMonth() + months)
  return firstOf(1) + start - firstOf(0)
}

/** The start of the bar that holds a time, counted on from a known start. */
export function startAt(time: number, known: number, minutes: number): number {
  if (minutes !== month) return time - ((time - known) % (minutes * minute))
  const next = nextStart(known, minutes)
  return next > time ? known : startAt(time, next, minutes)
}

/** "04:59", "3:04:59", or from a day on "2d 03h". */
export function timeLeft(milliseconds: number): string {
  const seconds = Math.max(0, Math.ceil(milliseconds / 1000))
  const hours = Math.floor(seconds / 3600)
  const two = (count: number) => String(Math.floor(count)).padStart(2, '0')
  if (hours >= 24) return `${Math.floor(hours / 24)}d ${two(hours % 24)}h`
  return `${hours ? `${hours}:` : ''}${two((seconds / 60) % 60)}:${two(seconds % 60)}`
}
