/*
 * Turns a contact record into the state and handlers of the form that binds or changes that
 * contact. Confirm takes one of three paths. Binding opens the verification sheet at once; a
 * change is signed with a passkey if that is possible; otherwise the typed code is checked first
 * and the sheet then opens for the change itself.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { User } from '@/account/user/User'
import { Biometrics } from '@/auth/Biometrics'
import { codeFailureMessage } from '@/auth/captcha/codeFailureMessage'
import { asksForCountry } from '@/auth/country/asksForCountry'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { LoginEnded } from '@/core/net/currentLogin'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { useAccountChange } from '../shared/useAccountChange'
import type { NewContact } from './NewContact'
import { useContactCode } from './useContactCode'

/**
 * What the form shows depends on the account; what Confirm does depends only on `isChange`. Call it from an
 * observer.
 */
export function useContactForm(contact: NewContact, isChange: boolean) {
  const { t } = useTranslation()
  const { user } = Core.Launcher.user
  const { verifyCode, isCodeClicked, handleGetCode, handleCode } = useContactCode(contact)
  const { isInFront, leave, openSheet } = useAccountChange()
  const [isHelpShown, setIsHelpShown] = useState(false)
  useSupportHandOff()

  useEffect(() => {
    user?.checkKYCStatus()
  }, [user])

  const hasAddress = !!user?.[contact.kind]
  // The key ends in 1 for an account that has this contact and in 0 for one that does not, as in
  // security.home.email1 and security.home.email0.
  const title = t(`security.home.${contact.kind}${Number(hasAddress)}`)
  // Taken before the code is checked: what is typed during the check must not reach the sheet.
  const call = { title, catType: contact.channel, reqParams: contact.reqParams }

  const change = async (owner: User) => {
    // This path opens no sheet; leave goes along as the callback.
    if (Biometrics.canSign(contact.passkeyCounter)) return contact.changeByPasskey(verifyCode, leave)
    try {
      // A code that fails here ends the change before the sheet asks for the fund password.
      await owner[contact.requests.check].req(verifyCode)
    } catch (failure) {
      // Whoever has signed in since must not hear of it.
      if (!(failure instanceof LoginEnded)) toastMsgShow(codeFailureMessage(failure))
      return
    }
    // The check takes time, and a sheet opened after the user has moved on would appear over
    // another screen.
    if (!isInFront()) return
    openSheet({
      ...call,
      reqObj: owner[contact.requests.change],
      inputArray: [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD],
      notVerifyFeild: contact.addressFields,
    })
  }
  const { isSending, handlePress } = useSending(async () => {
    // The user is looked up again at the press, since the session may have ended while the form
    // was open.
    const owner = userOrLogin()
    if (!owner || asksForCountry(contact.codeParams.countryCode, t)) return
    if (isChange) await change(owner)
    else openSheet({ ...call, reqObj: owner[contact.requests.bind] })
  })

  // isDisabled with an address typed: an account without this contact may confirm straight away,
  // while one that has it also needs a typed code and a code sent to exactly this address.
  return {
    awaited: user?.profile,
    title,
    hasAddress,
    verifyCode,
    isHelpShown,
    isSending,
    isDisabled: !contact.address || (hasAddress && !(verifyCode && isCodeClicked)),
    handleCode,
    handleGetCode,
    handleConfirm: handlePress,
    handleHelp: () => setIsHelpShown(true),
    handleHelpClose() {
      setIsHelpShown(false)
      VerificationStore.hideAndReset()
    },
  }
}
