/*
 * Runs the fund password form. Confirming first makes sure there is a user, then signs a change
 * with the passkey if `canSign` allows it, and otherwise opens the verification sheet. Both ways
 * are given `leave`, directly or through the sheet's report, so success closes the screen, or
 * empties the fields if another screen is in front.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Biometrics } from '@/auth/Biometrics'
import { useInvitationCode } from '@/auth/social/useInvitationCode'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { useSending } from '@/components/useSending'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { useAccountChange } from '../shared/useAccountChange'
import { useNewPassword } from './useNewPassword'

export function useFundPage(edit = false) {
  const { t } = useTranslation()
  // State keeps the first value of `edit`, so later route params can't turn a creation into a
  // change.
  const [isChange] = useState(edit)
  const { password, clear, ...form } = useNewPassword('security.fund')
  const title = t(isChange ? 'security.fund.title1' : 'security.fund.title0')
  // A first one may lead back to the form of a withdrawal, which hasn't gone out yet.
  const { leave, openSheet } = useAccountChange(clear, isChange ? undefined : title)
  const isKeyboardShown = useKeyboardHeight() > 0
  useSupportHandOff()
  useInvitationCode()

  const { isSending, handlePress } = useSending(async () => {
    const user = userOrLogin()
    if (!user) return
    if (isChange && Biometrics.canSign('errorCount_updateWithdrawPwd')) {
      return Biometrics.signDataWithPrivateKey_updateWithdrawPwd(password, leave)
    }
    openSheet({
      title,
      reqObj: isChange ? user.updateFundPassword : user.setFundPassword,
      // `apiType` only names the passkey counter that a success resets, so a change has the same.
      reqParams: { apiType: 'SETTING_WITHDRAW', withdrawPw: password },
      inputArray: [_INPUT.VERIFY_CODE, _INPUT.OLD_FUND_PASSWORD],
    })
  })

  const handleSkip = async () => {
    // The skip is stored before the screen closes, so whatever comes next can already read it.
    await VerificationStore.setSkipFunPwd()
    leave()
  }

  return { ...form, title, isKeyboardShown, isSending, handleConfirm: handlePress, handleSkip }
}
