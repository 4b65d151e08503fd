import { background } from './background'
import { onFrameAfter } from './onFrameAfter'

/**
 * A debounce on animation frames: calls back the given seconds after the last call of a series, with its
 * arguments. With `isLeading` the first call also calls back at once. `cancel` drops the pending call.
 */
export function setDelay<Arguments extends unknown[]>(
  _name: string,
  callback: (...args: Arguments) => void,
  seconds = 1,
  isLeading = false,
) {
  const wait = (seconds || 1) * 1000
  let cancelCall: (() => void) | undefined

  const cancel = () => {
    cancelCall?.()
    cancelCall = undefined
    background.forget(cancel)
  }
  const delayed = (...args: Arguments) => {
    const isFirst = !cancelCall
    cancelCall?.()
    cancelCall = onFrameAfter(wait, () => {
      cancel()
      callback(...args)
    })
    background.keep(cancel)
    if (isFirst && isLeading) callback(...args)
  }
  delayed.cancel = cancel
  return delayed
}
