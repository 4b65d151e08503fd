/*
 * Holds the fields of a new address and saves them for the logged-in user. The chosen coin decides
 * which chains are loaded, and the chain decides whether a tag is required. Submitting goes
 * through useSending, and a success shows a toast before the form is left.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { useChains } from '../chains/useChains'
import { useLeave } from '../useLeave'

/** A new entry of the address book. */
export function useAddAddress() {
  const { t } = useTranslation()
  const leave = useLeave()
  const [coin, setCoin] = useState('USDT')
  const [address, setAddress] = useState('')
  const [remark, setRemark] = useState('')
  const [tag, setTag] = useState('')
  const network = useChains(coin)
  const { chain } = network
  // Trimmed once for both the check and the request, so an address of nothing but spaces can't
  // enable the button.
  const sent = { address: address.trim(), tag: tag.trim() }

  const { isSending, handlePress } = useSending(async () => {
    const user = userOrLogin()
    if (!user || !chain) return
    try {
      await user.addAddress({
        address: sent.address,
        remark,
        chain: chain.chain,
        currency: chain.currency ?? coin,
        // A tag from before the network was changed can't be seen any more.
        withdrawTag: chain.withdrawTag ? sent.tag : '',
      })
    } catch (failure) {
      // Returning here skips the toast and the leaving, so the typed fields stay for another
      // attempt.
      return tellFailure(failure)
    }
    toastMsgShow(t('common.1'))
    leave()
  })

  // For a chain without a tag, address and remark are enough; one that needs a tag also waits for
  // a tag that isn't blank.
  return {
    coin,
    onChangeCoin: setCoin,
    network,
    chain,
    address,
    setAddress,
    remark,
    setRemark,
    tag,
    setTag,
    canSubmit: !!chain && !!sent.address && !!remark && (!chain.withdrawTag || !!sent.tag),
    isSending,
    submit: handlePress,
  }
}
