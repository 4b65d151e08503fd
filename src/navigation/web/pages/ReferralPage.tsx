/*
 * Shows the invitation page; without a token the source stays undefined, and the user sees the
 * title bar alone.
 */
import { useTranslation } from 'react-i18next'
import { buildConfig } from '@/platform/buildConfig'
import { usePageToken } from '../usePageToken'
import { WebScreen } from '../WebScreen'

export function ReferralPage() {
  const { t } = useTranslation()
  const token = usePageToken()
  const source = `${buildConfig.SINGLE_PAGE_DOMAIN}/inviteRebate`
  return <WebScreen title={t('home.button.referral')} source={token && source} token={token} />
}
