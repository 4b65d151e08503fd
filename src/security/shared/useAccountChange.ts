import { NavigationContext } from '@react-navigation/native'
import i18next from 'i18next'
import { useContext } from 'react'
import { useOwnSheet } from '@/auth/verification/useOwnSheet'
import type { OperationCall } from '@/auth/verification/VerificationCall'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'

/**
 * For a screen that changes one thing of the account and then closes. If another screen has come over it, it stays
 * and `clear` empties it. The message of success begins with `name`.
 */
export function useAccountChange(clear?: () => void, name?: string) {
  const screen = useContext(NavigationContext)
  const sheet = useOwnSheet()

  /** This very screen, and not a later one of the same route. */
  const isInFront = () => !!screen?.isFocused()
  const leave = () => {
    if (isInFront()) navigator.goBack()
    else clear?.()
  }

  const handleReport: OperationCall['cb'] = (report, failure) => {
    if (report === 'error') return tellFailure(failure)
    const message = i18next.t('common.1')
    toastMsgShow(name ? `${name}: ${message}` : message)
    leave()
  }
  const openSheet = (call: Omit<OperationCall, 'cb'>) => sheet.open({ ...call, cb: handleReport })

  return { isInFront, leave, openSheet }
}
