import { reaction } from 'mobx'
import { Store } from '../Store'

/** Starts some work, and may give back what ends it. */
// biome-ignore lint/suspicious/noConfusingVoidType: work that needs no end returns nothing, as an effect does.
export type Work = () => (() => void) | void

export const isInFront = () => Store.appState !== 'background' && Store.appState !== 'inactive'

/**
 * Runs the work while the app is in the foreground, and restarts it on each return. Returns a stop function.
 */
export function whileInFront(start: Work): () => void {
  let end: ReturnType<Work>
  const follow = (isWanted: boolean) => {
    end?.()
    end = isWanted ? start() : undefined
  }
  const stopWatching = reaction(isInFront, follow)
  follow(isInFront())
  return () => {
    stopWatching()
    follow(false)
  }
}
