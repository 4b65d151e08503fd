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
  const agent = Store.login ? Core.Launcher.user.agent : null
  const link = agent ? `${buildConfig.DOMAIN}?ru=${agent.refer}` : none

  useEffect(() => {
    if (agent) loadAccount()
  }, [agent])

  return {
    isSignedIn: !!agent,
    code: agent?.refer ?? none,
    link,
    commission: agent ? totalCommission(agent) : none,
    rate: agent ? `${percentOf(agent.contRatio)}%` : none,
    handleDashboard: agent ? () => navigator.navigate('referDashboardPage') : undefined,
    handleCopy: (text: string) => copyText(text, t),
    async handleMain() {
      if (!agent) return navigator.navigate('loginPage')
      const result = await shareText(link).catch(() => undefined)
      if (result === 'copied') toastMsgShow(t('app.copySuccessfully'))
    },
  }
}
