/*
 * Keeps the member chosen for a new rate, the text typed for it and the visibility of the sheet.
 * Opening fills in the member's present rate; confirming checks the text, converts it from percent
 * to a fraction and sends it.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { TeamMember } from '@/account/referralAnswers'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { decimalOf } from '@/core/numbers/math'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { percentOf } from '../referralFigures'

/**
 * Accepts "14.3", "5.", ".5" and a leading minus; refuses an empty text, a lone "." and "1x".
 */
const decimal = /^-?(\d+\.?\d*|\.\d+)$/

/** The sheet that changes a team member's rate. The rates are in percent. */
export function useUpgrade() {
  const { t } = useTranslation()
  const [isVisible, setIsVisible] = useState(false)
  const [member, setMember] = useState<TeamMember>()
  const [commissionRate, setCommissionRate] = useState('')

  const { isSending, handlePress } = useSending(async () => {
    // In many countries the number pad has a comma and no point.
    const typed = commissionRate.trim().replace(',', '.')
    // Text that is no number ends here without a request or a message.
    if (!member || !decimal.test(typed)) return
    // Decimal arithmetic keeps the fraction exact: "14.3" is sent as 0.143, without binary
    // rounding noise.
    const change = { descendant: member.uid, ratio: decimalOf(typed).div(100).toNumber() }
    // A failed request becomes undefined and so shows no success message.
    const answer = await Core.Launcher.user.agent?.setTradeRatio(change).catch(() => undefined)
    if (answer?.code === 200) toastMsgShow(t('refer.updagrdeSuccessfully'))
  })

  return {
    isVisible,
    originCommissionRate: percentOf(member?.ratio ?? 0),
    commissionRate,
    isSending,
    handleOpen(chosen: TeamMember) {
      setMember(chosen)
      setCommissionRate(percentOf(chosen.ratio))
      setIsVisible(true)
    },
    // Member and rate are kept, so the texts don't change while the sheet goes away.
    handleClose: () => setIsVisible(false),
    handleRate: setCommissionRate,
    handleConfirm: handlePress,
  }
}
