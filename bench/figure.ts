const rounds = 15
const roundTime = 8
/** Whether scripts run without a compiler, as on a phone. */
export const isUncompiled = process.execArgv.includes('--no-opt')

/**
 * Hands over one figure: a cost as a multiple of its floor, and the allowed multiple. A floor is the least that
 * any code would need for the same job. It is measured in the same run, so that a slow machine changes
 * nothing.
 */
export function figure(name: string, ratio: number, limit: number) {
  console.log(JSON.stringify({ figure: name + (isUncompiled ? ' (no compiler)' : ''), ratio, limit }))
}

const timeOf = (work: () => unknown, times: number) => {
  const start = performance.now()
  for (let time = 0; time < times; time += 1) work()
  return (performance.now() - start) / times
}

/** The time that work takes as a multiple of its floor's, for `figure`. Both must do the same amount per call. */
export function timeRatio(work: () => unknown, floor: () => unknown): number {
  const timesOf = (job: () => unknown) => Math.max(1, Math.ceil(roundTime / timeOf(job, 20)))
  const [workTimes, floorTimes] = [timesOf(work), timesOf(floor)]
  // Alternating spreads the machine's other load over both.
  const ratios = Array.from({ length: rounds }, () => timeOf(work, workTimes) / timeOf(floor, floorTimes))
  return ratios.sort((a, b) => a - b)[Math.floor(rounds / 2)]!
}

/** The size of what is reachable, in bytes. */
export function heapSize(): number {
  for (let time = 0; time < 3; time += 1) globalThis.gc?.()
  return process.memoryUsage().heapUsed
}
