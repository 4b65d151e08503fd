import { NavigationContext } from '@react-navigation/native'
import i18next from 'i18next'
import { useContext, useEffect, useRef } from 'react'
import type { OperationCall } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'

/**
 * For a screen that changes one thing of the account and then closes. If another screen has come over it, it stays
 * and `clear` empties it.
 */
export function useAccountChange(clear?: () => void) {
  const screen = useContext(NavigationContext)
  const ownCall = useRef<OperationCall>(undefined)

  // The sheet holds the new password, which must not outlive its screen.
  useEffect(
    () => () => {
      if (VerificationStore.call === ownCall.current) VerificationStore.hideAndReset()
    },
    [],
  )

  /** This very screen, and not a later one of the same route. */
  const isInFront = () => !!screen?.isFocused()
  const leave = () => {
    if (isInFront()) navigator.goBack()
    else clear?.()
  }

  const handleReport: OperationCall['cb'] = (report, failure) => {
    if (report === 'error') return tellFailure(failure)
    toastMsgShow(i18next.t('common.1'))
    leave()
  }
  const openSheet = (call: Omit<OperationCall, 'cb'>) => {
    ownCall.current = { ...call, cb: handleReport }
    VerificationStore.initialAndShow(ownCall.current)
  }

  return { isInFront, leave, openSheet }
}
