/*
 * Holds the referral code of the page and sends it, trimmed, when the user confirms.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { ThirdParty } from '../social/ThirdParty'

export function useAddReferral() {
  const { t } = useTranslation()
  const [ru, setRu] = useState('')

  useEffect(() => {
    // The screens below would open this page again.
    ThirdParty.setIsFrom3Party(false)
    ThirdParty.setIsNewRegister(false)
  }, [])

  const { isSending, handlePress } = useSending(async () => {
    try {
      const { code, message } = await Core.Launcher.user.checkInvitationCode({ ru: ru.trim() })
      // An answer with another code shows its message and still goes on to leave the page. A
      // thrown failure returns early, so the page stays open with the text.
      if (code === 200) toastMsgShow(t('user.third.checkInvitationCodeSuccess'))
      else if (message) toastMsgShow(message)
    } catch (failure) {
      return tellFailure(failure)
    }
    // The user may have left during the request, and going back would then close a different page.
    if (navigator.stack()?.at(-1) === 'addReferralPage') navigator.goBack()
  })

  return { ru, isSending, handleChange: setRu, handleConfirm: handlePress }
}
