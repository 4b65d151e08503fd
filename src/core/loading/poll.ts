import { background } from '../timing/background'
import type { Loader } from './Loader'

/**
 * Loads now, and again this many milliseconds after each answer or failure. Returns the function that ends it. An answer
 * that is under way already isn't enough: it may be from before the background.
 */
export function poll(loader: Pick<Loader<unknown>, 'load' | 'reload'>, period: number): () => void {
  let isOver = false
  let cancel = () => {}
  const follow = async (load: Promise<void>) => {
    await load
    if (!isOver) cancel = background.later(() => follow(loader.load()), period)
  }
  follow(loader.reload())
  return () => {
    isOver = true
    cancel()
  }
}
