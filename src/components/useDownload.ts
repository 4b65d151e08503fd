import { useEffect, useReducer } from 'react'
import { Retry } from '@/core/loading/retries'

/** Loads a part of the app that a view needs, repeats a failed download, and redraws the view when it is there. */
export function useDownload(isMissing: boolean, load: () => Promise<unknown>) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    if (!isMissing) return
    const retry = new Retry()
    let isOpen = true
    const start = () =>
      load().then(
        () => isOpen && redraw(),
        () => isOpen && retry.later(start),
      )
    start()
    return () => {
      isOpen = false
      retry.stop()
    }
  }, [isMissing, load])
}
