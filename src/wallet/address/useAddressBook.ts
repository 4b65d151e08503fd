/*
 * Gives the address book its entries, their loader and a two-step deletion. One id is the whole
 * state of the question: setting it asks, clearing it closes.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Address } from '@/account/user/answers'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'

export function useAddressBook() {
  const { t } = useTranslation()
  const [idToDelete, setIdToDelete] = useState<Address['id']>()
  const { user } = Core.Launcher.user
  // The void discards the promise, so the callback returns nothing that could be taken for a
  // clean-up function.
  useWhileShown(() => void user?.updateAddressList(), { restartOn: user })

  const { isSending, handlePress } = useSending(async () => {
    if (idToDelete === undefined) return
    const owner = userOrLogin()
    // No message is needed: an entry that could not be deleted stays in the list.
    await owner?.deleteAddress(idToDelete).then(
      () => toastMsgShow(t('common.1')),
      () => {},
    )
    // Clears the question only if it is still the same one. If entry 7 is cancelled while its
    // request runs and entry 9 is asked about, the end of 7 leaves 9 open.
    setIdToDelete((id) => (id === idToDelete ? undefined : id))
  })

  return {
    entries: user?.addressList ?? [],
    loader: user?.addresses,
    isAsking: idToDelete !== undefined,
    isDeleting: isSending,
    beforeDelAddress: setIdToDelete,
    deleteAddress: handlePress,
    cancel: () => setIdToDelete(undefined),
  }
}
