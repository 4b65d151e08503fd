import { background } from './background'

/**
 * A function that calls back once a series of calls has ended: so many seconds after the last of them, with its
 * arguments, on a frame of the display. With `isLeading` the first call of a series calls back at once as well.
 * `cancel` forgets a series that is under way.
 */
export function setDelay<Arguments extends unknown[]>(
  _name: string,
  callback: (...args: Arguments) => void,
  seconds = 1,
  isLeading = false,
) {
  const wait = (seconds || 1) * 1000
  let frame: number | undefined
  let latest: Arguments
  let calledAt = 0

  const cancel = () => {
    if (frame !== undefined) cancelAnimationFrame(frame)
    frame = undefined
    background.forget(cancel)
  }
  const check = () => {
    if (performance.now() - calledAt < wait) {
      frame = requestAnimationFrame(check)
      return
    }
    cancel()
    callback(...latest)
  }
  const delayed = (...args: Arguments) => {
    latest = args
    calledAt = performance.now()
    if (frame !== undefined) return
    background.keep(cancel)
    frame = requestAnimationFrame(check)
    if (isLeading) callback(...args)
  }
  delayed.cancel = cancel
  return delayed
}
