/*
 * Submits a new login password, either signed with the passkey or through the verification sheet.
 * `useNewPassword` supplies the text and its checks, and `useAccountChange` supplies `leave` and
 * the sheet. A signed change gets `leave` as its callback, while the sheet uses the report handler
 * that `openSheet` adds.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Biometrics } from '@/auth/Biometrics'
import { useSending } from '@/components/useSending'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { useAccountChange } from '../shared/useAccountChange'
import { useNewPassword } from './useNewPassword'

export function usePasswordPage(edit = false) {
  const { t } = useTranslation()
  const [isChange] = useState(edit)
  const { password: newPassword, clear, ...form } = useNewPassword('security.password')
  const { leave, openSheet } = useAccountChange(clear)
  const title = t('security.password.title')

  const { isSending, handlePress } = useSending(async () => {
    const user = userOrLogin()
    if (!user) return
    // `isChange` is tested first, so a first password never reaches the passkey.
    if (isChange && Biometrics.canSign('errorCount_changePassword')) {
      return Biometrics.signDataWithPrivateKey_changePassword(newPassword, leave)
    }
    openSheet({
      title,
      reqObj: isChange ? user.updateLoginPassword : user.setLoginPassword,
      // `apiType` only names the passkey counter that a success resets, so a change has the same.
      reqParams: { apiType: 'SETTING_PASSWORD', newPassword },
    })
  })

  return { ...form, title, isSending, handleConfirm: handlePress }
}
