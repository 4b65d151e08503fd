/** Milliseconds before a failed load is repeated. Each further failure doubles them. */
export const firstPause = 3000
export const nextPause = (pause: number) => Math.min(2 * pause, 60000)
