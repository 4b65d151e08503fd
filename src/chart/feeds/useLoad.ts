import { useEffect, useState } from 'react'

export type LoadState = 'loading' | 'done' | 'failed'

/** Runs a load that fills a store, again whenever `load` changes, and returns the state of the latest run. */
export function useLoad(load: () => Promise<unknown>) {
  const [attempt, setAttempt] = useState(0)
  const [ended, setEnded] = useState<{ load: unknown; attempt: number; state: LoadState }>()
  useEffect(() => {
    let isWanted = true
    const end = (state: LoadState) => isWanted && setEnded({ load, attempt, state })
    load().then(
      () => end('done'),
      () => end('failed'),
    )
    return () => {
      isWanted = false
    }
  }, [load, attempt])
  const state: LoadState = ended?.load === load && ended.attempt === attempt ? ended.state : 'loading'
  return { state, handleRetry: () => setAttempt(attempt + 1) }
}
