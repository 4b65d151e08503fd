/*
 * Runs the passkey sign-in as a chain of checks: biometrics first, then a typed account, then the
 * signature. A failed check ends the chain early.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { Biometrics } from '../Biometrics'
import { Login } from './Login'

/** A phone number is signed as it was typed, with its zeros. */
function typedAccount() {
  const { tabIndex, countryCode, mobile, email } = Login
  if (tabIndex !== 0) return email
  // Code 55 with mobile 011 gives 55011. If either is missing, the result is empty and the caller
  // warns.
  return countryCode && mobile ? `${countryCode}${mobile}` : ''
}

export function usePasskeyLogin() {
  const { t } = useTranslation()
  const [isKeyLost, setIsKeyLost] = useState(false)

  const { handlePress } = useSending(async () => {
    const isAvailable = await Biometrics.isBiometricAvailable()
    // Undefined is kept apart from false: it ends without the unsupported-device toast.
    if (isAvailable === undefined) return
    if (!isAvailable) return toastMsgShow(t('security.passkey.deviceNotSupport'))
    const account = typedAccount()
    if (!account) return toastMsgShow(t('security.passkey.userNameWarn'))
    await Biometrics.signDataWithPrivateKey_Login(account, () => setIsKeyLost(true))
  })

  return { isKeyLost, handlePress, handleNoticeClose: () => setIsKeyLost(false) }
}
