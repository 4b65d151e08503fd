import { useEffect, useReducer, useState } from 'react'
import type { Chain } from '@/account/wallet/answers'
import { coinOf } from '../coinOf'

type Loaded = { coin: string; chains: Chain[]; chain?: Chain }

/**
 * A coin's chains and the selected one, initially the first. It never returns another coin's. Call it from an
 * observer.
 */
export function useChains(coin: string) {
  const [loaded, setLoaded] = useState<Loaded>()
  const [attempt, retry] = useReducer((count: number) => count + 1, 0)
  const record = coinOf(coin)
  const own = loaded?.coin === coin ? loaded : undefined
  const isLoaded = !!own

  // biome-ignore lint/correctness/useExhaustiveDependencies: `attempt` is there to run the effect again.
  useEffect(() => {
    // A rebuilt wallet must not move the user back to the first chain.
    if (isLoaded) return
    let isWanted = true
    record?.updateChains().then(
      () => isWanted && setLoaded({ coin, chains: record.chain, chain: record.chain[0] }),
      () => {},
    )
    return () => {
      isWanted = false
    }
  }, [coin, record, isLoaded, attempt])

  return {
    chains: own?.chains ?? [],
    chain: own?.chain,
    onChangeNetwork: (chain: Chain) => own && setLoaded({ ...own, chain }),
    /** Retries loading the chains. */
    retry,
  }
}
