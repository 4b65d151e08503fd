import { useState } from 'react'
import type { Address } from '@/account/user/answers'
import type { Chain } from '@/account/wallet/answers'

/** Where a withdrawal goes. The receiving exchange credits by tag, so a saved tag never outlives its address. */
export function useDestination(chain?: Chain) {
  const [entry, setEntry] = useState({ chain: chain?.chain, address: '', tag: '', isSavedTag: false })
  const withAddress = (address: string) => ({
    chain: chain?.chain,
    address,
    tag: entry.isSavedTag ? '' : entry.tag,
    isSavedTag: false,
  })
  // An address is valid for one chain only. One that was typed before the chains came is for the first of them.
  if (chain && chain.chain !== entry.chain)
    setEntry(withAddress(entry.chain === undefined ? entry.address : ''))

  return {
    address: entry.address,
    tag: entry.tag,
    setAddress: (address: string) => setEntry(withAddress(address)),
    setTag: (tag: string) => setEntry({ ...entry, tag, isSavedTag: false }),
    onChangeAddressBook: ({ address, withdrawTag = '' }: Address) =>
      setEntry({ ...entry, address, tag: withdrawTag, isSavedTag: true }),
  }
}
