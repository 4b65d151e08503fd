import { useState } from 'react'
import type { Chain } from '@/account/wallet/answers'
import { useLoader } from '@/components/useLoader'
import { useWhileShown } from '@/components/useWhileShown'
import { coinOf } from '../coinOf'

export type Network = ReturnType<typeof useChains>

/** A coin's chains and the selected one, initially the first. Call it from an observer. */
export function useChains(coin: string) {
  const record = coinOf(coin)
  const loader = useLoader(async () => record?.updateChains(true), record && coin)
  // Whoever comes back to a form that has waited must not withdraw at an old fee.
  useWhileShown(() => void loader.load(), { restartOn: loader, when: !!record })
  const [selected, select] = useState({ coin, mainnet: '' })

  // Limits, fees and the order of the chains may change while the page is open. The selection stays.
  const chains = record?.chain ?? []
  const isSelected = ({ mainnet }: Chain) => coin === selected.coin && mainnet === selected.mainnet
  const chain = chains.find(isSelected) ?? chains[0]
  if (chain && !isSelected(chain)) select({ coin, mainnet: chain.mainnet })

  return {
    chains,
    chain,
    isKnown: chains.length > 0 || loader.isKnown,
    hasFailed: loader.hasFailed,
    load: loader.load,
    /** Asks for the chains as they are now, and rejects when they can't be had. */
    need() {
      loader.reload()
      return loader.need({ animate: true })
    },
    onChangeNetwork: ({ mainnet }: Chain) => select({ coin, mainnet }),
  }
}
