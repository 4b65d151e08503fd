import { useEffect, useMemo } from 'react'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import { useLatest } from './useLatest'

/**
 * What one view shows of the servers. It is loaded while the view is there, and anew for another `key`; without a
 * key nothing is asked for. Read it in an observer:
 *
 *   const address = useLoader(() => coin.getAddress(chain), chain.id)
 *   if (address.hasFailed && !address.isKnown) return <LoadFailed onRetry={address.load} />
 */
export function useLoader<Answer>(ask: (isRepeat: boolean) => Promise<Answer>, key?: string | number) {
  const latest = useLatest(ask)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key needs a loader of its own.
  const [loader, life] = useMemo(() => {
    const life = new Lifetime()
    return [new Loader<Answer>({ ask: (isRepeat) => latest.current(isRepeat), life }), life]
  }, [key, latest])

  useEffect(() => {
    if (key !== undefined) loader.load()
    return () => life.end()
  }, [key, loader, life])

  return loader
}
