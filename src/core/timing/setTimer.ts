import { background } from './background'

export type Timer = { run(): void; destroy(): void }

/**
 * A timer that advances with the display's frames, so that it rests while the app draws nothing. The callback gets
 * the count of its calls. `run` on a running timer changes nothing; `destroy` stops it, and a later `run` starts
 * afresh. The name only tells timers apart where they are made.
 */
export function setTimer(
  _name: string,
  callback: (count: number) => void,
  seconds = 1,
  isLeading = true,
): Timer {
  const period = (seconds || 1) * 1000
  let frame: number | undefined
  let start = 0
  let count = 0

  const step = () => {
    frame = requestAnimationFrame(step)
    if (performance.now() - start < period) return
    start = performance.now()
    callback(++count)
  }
  const destroy = () => {
    if (frame !== undefined) cancelAnimationFrame(frame)
    frame = undefined
    background.forget(destroy)
  }
  return {
    run() {
      if (frame !== undefined) return
      background.keep(destroy)
      frame = requestAnimationFrame(step)
      start = performance.now()
      count = 0
      if (isLeading) callback(++count)
    },
    destroy,
  }
}
