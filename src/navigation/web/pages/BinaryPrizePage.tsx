/*
 * Shows the prize page of `DOMAIN` once `usePageToken` has found a token; until then it draws
 * nothing, not even the title bar.
 */
import { useTranslation } from 'react-i18next'
import { buildConfig } from '@/platform/buildConfig'
import { usePageToken } from '../usePageToken'
import { WebScreen } from '../WebScreen'

export function BinaryPrizePage() {
  const { t } = useTranslation()
  const token = usePageToken()
  if (!token) return null
  const source = `${buildConfig.DOMAIN}/quizPoolApp/`
  return <WebScreen title={t('home.button.binaryPrize')} source={source} token={token} />
}
