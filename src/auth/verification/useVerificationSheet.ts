import { useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Lang } from '@/core/language/Lang'
import { useKeyboardSpace } from '../useKeyboardSpace'
import { maskEmail, maskPhone } from './maskAddress'
import { _CAT_TYPE, _SELECTED_TYPE } from './VerificationCall'
import { VerificationStore } from './VerificationStore'

/** The masked address that the code goes to; empty when there is none. */
function maskedAddress(isEmail: boolean) {
  const { user, call } = VerificationStore
  const { email, phone, countryCode = '', account = '' } = call?.reqParams ?? {}
  const address = isEmail
    ? user?.email || email || account
    : user?.phone || `${countryCode}${phone || account}`
  return address && (isEmail ? maskEmail(address) : maskPhone(address))
}

/** For a view that lives as long as one opening of the sheet. */
export function useVerificationSheet() {
  const { t } = useTranslation()
  const [dialog, setDialog] = useState<'help' | 'forgot'>()
  const { catType, boundChannels, selectedType, call, user } = VerificationStore
  const channels = catType === _CAT_TYPE.ALL ? boundChannels : []
  const [firstChannel] = channels

  useLayoutEffect(() => {
    if (firstChannel) VerificationStore.setSelectedType(firstChannel)
  }, [firstChannel])

  const isEmail = selectedType === _SELECTED_TYPE.EMAIL
  const address = maskedAddress(isEmail)
  const texts = isEmail ? 'security.email' : 'security.phone'
  const sentence = t(`${texts}.hint`)
  // The Chinese sentence has a star where the address belongs.
  const hint =
    Lang.language === Lang.support.zhCN
      ? sentence.replace('*', () => ` ${address} `)
      : `${sentence.trimEnd()} ${address}`
  const isForPasskey = call?.reqObj === user?.updateFundPassword_passkey

  return {
    channels,
    isEmail,
    address,
    // While the user's record is unknown, nobody can say that there is no address.
    hint: address ? hint : user?.profile.isKnown === false ? '' : t(`${texts}.emptyHint`),
    oldPasswordHint: t(isForPasskey ? 'security.fund.enterFundPassword' : 'security.fund.oldFundPassword'),
    keyboardSpace: useKeyboardSpace(),
    dialog,
    handleHelp: () => setDialog('help'),
    handleForgot: () => setDialog('forgot'),
    handleDialogClose: () => setDialog(undefined),
  }
}
