let lead = Number.NEGATIVE_INFINITY

/** Milliseconds by a clock that goes on while the device sleeps, when `performance.now` often stands still. It never goes back. */
export function sleeplessTime() {
  const time = performance.now()
  lead = Math.max(lead, Date.now() - time)
  return time + lead
}
