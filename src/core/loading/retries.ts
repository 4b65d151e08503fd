import { reaction } from 'mobx'
import { networkStatus } from '../net/networkStatus'
import { background } from '../timing/background'
import { isInFront } from '../timing/whileInFront'
import { firstPause, nextPause } from './pauses'

const waiting = new Set<() => void>()
let stopWatching: (() => void) | undefined

/** The line to the servers works again: whoever waits to repeat a request does so now. */
export function repeatNow() {
  for (const repeat of [...waiting]) repeat()
}

/**
 * Runs the work after `wait` milliseconds, or as soon as the network or the app comes back. In the background it
 * waits for that. Returns a cancel function.
 */
export function retryLater(wait: number, work: () => void): () => void {
  const timer = setTimeout(() => isInFront() && repeat(), wait)
  const cancel = () => {
    clearTimeout(timer)
    waiting.delete(repeat)
    background.forget(cancel)
    if (waiting.size) return
    stopWatching?.()
    stopWatching = undefined
  }
  const repeat = () => {
    cancel()
    work()
  }
  waiting.add(repeat)
  background.keep(cancel)
  stopWatching ??= watchReturns()
  return cancel
}

function watchReturns() {
  const ends = [isInFront, () => networkStatus.isConnect === true].map((isThere) =>
    reaction(isThere, (isBack) => isBack && isInFront() && repeatNow()),
  )
  return () => {
    for (const end of ends) end()
  }
}

/** Repeats work that has failed, after growing pauses. */
export class Retry {
  private pause = firstPause
  private cancel = () => {}

  /** The last attempt failed, or is being repeated. */
  get isFailing() {
    return this.pause > firstPause
  }

  later(work: () => void) {
    this.stop()
    this.cancel = retryLater(this.pause, work)
    this.pause = nextPause(this.pause)
  }

  /** Drops the pending repeat. The pauses go on growing. */
  stop() {
    this.cancel()
  }

  /** The next failure starts with a short pause again. */
  reset() {
    this.stop()
    this.pause = firstPause
  }

  /** The work has succeeded. If it had failed before, others may succeed as well now. */
  succeed() {
    const { isFailing } = this
    this.reset()
    if (isFailing) repeatNow()
  }
}
