import { reaction } from 'mobx'
import { Store } from '../Store'

/** Starts some work, and may give back what ends it. `isReturn`: the app has just come back to the foreground. */
// biome-ignore lint/suspicious/noConfusingVoidType: work that needs no end returns nothing, as an effect does.
export type Work = (isReturn: boolean) => (() => void) | void

export const isInFront = () => Store.appState !== 'background' && Store.appState !== 'inactive'

/**
 * Runs the work while the app is in the foreground, and restarts it on each return. Returns a stop function.
 */
export function whileInFront(start: Work): () => void {
  let end: ReturnType<Work>
  const follow = (isWanted: boolean, isReturn = true) => {
    end?.()
    end = isWanted ? start(isReturn) : undefined
  }
  const stopWatching = reaction(isInFront, (isWanted) => follow(isWanted))
  follow(isInFront(), false)
  return () => {
    stopWatching()
    follow(false)
  }
}
