/*
 * Supplies the referral page with its texts and the actions of its buttons, for three situations:
 * a guest, a user whose figures haven't arrived, and a user with known figures. The first two see
 * "--" everywhere, and what a press does depends on which of them applies.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { copyText } from '@/core/toasts/copyText'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { buildConfig } from '@/platform/buildConfig'
import { shareText } from '@/platform/share'
import { loadAccount } from './loadAccount'
import { percentOf, totalCommission } from './referralFigures'

const none = '--'

export function useRefer() {
  const { t } = useTranslation()
  // Checked against the login first, so that a remaining agent isn't used after logging out.
  const agent = Store.login ? Core.Launcher.user.agent : null
  const known = agent?.areFiguresKnown ? agent : undefined
  const link = known ? `${buildConfig.DOMAIN}?ru=${known.refer}` : none

  // Runs again when the agent changes, so a new login loads its own figures.
  useEffect(() => {
    if (agent) loadAccount()
  }, [agent])

  return {
    isSignedIn: !!agent,
    code: known?.refer ?? none,
    link,
    commission: known ? totalCommission(known) : none,
    rate: known ? `${percentOf(known.contRatio)}%` : none,
    handleDashboard: agent ? () => navigator.navigate('referDashboardPage') : undefined,
    // Without the code there is nothing to pass on yet.
    handleCopy: (text: string) => (agent && !known ? loadAccount() : copyText(text, t)),
    // A guest goes to the login, a user without figures loads them again, and only then is the
    // link shared. A failed share ends silently; the toast appears only if sharing came down to
    // copying.
    async handleMain() {
      if (!agent) return navigator.navigate('loginPage')
      if (!known) return loadAccount()
      const result = await shareText(link).catch(() => undefined)
      if (result === 'copied') toastMsgShow(t('app.copySuccessfully'))
    },
  }
}
