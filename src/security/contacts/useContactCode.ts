/*
 * Keeps the typed code and the address to which a code was last sent, and sends a new code on
 * request. A request passes in order through the login, the country, the profile and identity
 * loads, the fund password and the identity check; the first that fails ends it with false.
 * Checking the typed code is left to the caller.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { requestCode } from '@/auth/captcha/requestCode'
import { asksForCountry } from '@/auth/country/asksForCountry'
import { tellFailure } from '@/core/net/tellFailure'
import { convertToFilteredDotsUnderSixLengthNumberStringResult as sixDigits } from '@/core/texts/convertToFilteredDotsUnderSixLengthNumberStringResult'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import type { NewContact } from './NewContact'

/** The code that proves a new address. It counts only for the address that it went to. */
export function useContactCode({ kind, address, requests, codeParams }: NewContact) {
  const { t } = useTranslation()
  const [verifyCode, setVerifyCode] = useState('')
  const [sentTo, setSentTo] = useState<string>()
  // Dropped during render, so that returning to an earlier address does not revive its code: send
  // for A, edit to B, go back to A, and isCodeClicked stays false.
  if (sentTo !== undefined && sentTo !== address) setSentTo(undefined)

  const refuse = (reason: 'fundPwdTip' | 'kycTip') => {
    toastMsgShow(t(`security.${kind}.${reason}`))
    return false
  }
  const handleGetCode = async () => {
    const user = userOrLogin()
    if (!user || asksForCountry(codeParams.countryCode, t)) return false
    try {
      // pw_w and kycStatus are read below, so both loads must have finished first.
      await Promise.all([user.profile.need({ animate: true }), user.identity.need({ animate: true })])
    } catch (failure) {
      tellFailure(failure)
      return false
    }
    if (!user.pw_w) return refuse('fundPwdTip')
    if (user.kycStatus.kyc3Status !== 1) return refuse('kycTip')
    const isSent = await requestCode(user[requests.check], codeParams)
    // This is the address at the time of the press. If it was edited while the request ran, the
    // next render drops it again.
    setSentTo(isSent ? address : undefined)
    return isSent
  }
  const handleCode = (text: string) => {
    const { success, newString } = sixDigits(text)
    if (success) setVerifyCode(newString)
  }

  return { verifyCode, isCodeClicked: sentTo === address, handleGetCode, handleCode }
}
