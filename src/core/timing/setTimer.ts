import { background } from './background'
import { onFrameAfter } from './onFrameAfter'

type Timer = { run(): void; destroy(): void }

/**
 * A timer that runs on animation frames, so it pauses while the app is not rendering. The callback gets its
 * call count. `run` on a running timer does nothing; `destroy` stops it, and a later `run` restarts it. The
 * name is only a label for the reader.
 */
export function setTimer(
  _name: string,
  callback: (count: number) => void,
  seconds = 1,
  isLeading = true,
): Timer {
  const period = (seconds || 1) * 1000
  let cancelStep: (() => void) | undefined
  let count = 0

  const step = () => {
    cancelStep = onFrameAfter(period, step)
    callback(++count)
  }
  const destroy = () => {
    cancelStep?.()
    cancelStep = undefined
    background.forget(destroy)
  }
  return {
    run() {
      if (cancelStep) return
      background.keep(destroy)
      cancelStep = onFrameAfter(period, step)
      count = 0
      if (isLeading) callback(++count)
    },
    destroy,
  }
}
