/** Whole seconds until betting closes for a round. After that, the length of the next round. */
export function remainSeconds(presellEndTime: number, interval: number, now: number) {
  const length = interval * 60
  const seconds = Math.ceil(((presellEndTime - now) / 1000) % length)
  return seconds > 0 ? seconds : length
}
