import { useState } from 'react'
import type { Address } from '@/account/user/answers'
import type { Chain } from '@/account/wallet/answers'

/** Where a withdrawal goes. The receiving exchange credits by tag, so a saved tag never outlives its address. */
export function useDestination(chain?: Chain) {
  const [held, setHeld] = useState({ chain: chain?.chain, address: '', tag: '', isSavedTag: false })
  const withAddress = (address: string) => ({
    chain: chain?.chain,
    address,
    tag: held.isSavedTag ? '' : held.tag,
    isSavedTag: false,
  })
  // An address is good for one chain only.
  if (held.chain !== chain?.chain) setHeld(withAddress(''))

  return {
    address: held.address,
    tag: held.tag,
    setAddress: (address: string) => setHeld(withAddress(address)),
    setTag: (tag: string) => setHeld({ ...held, tag, isSavedTag: false }),
    onChangeAddressBook: ({ address, withdrawTag = '' }: Address) =>
      setHeld({ ...held, address, tag: withdrawTag, isSavedTag: true }),
  }
}
