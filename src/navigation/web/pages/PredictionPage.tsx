/*
 * Shows the title bar at once and the prediction topics below it as soon as `usePageToken` has
 * found a token.
 */
import { useTranslation } from 'react-i18next'
import { buildConfig } from '@/platform/buildConfig'
import { usePageToken } from '../usePageToken'
import { WebScreen } from '../WebScreen'

export function PredictionPage() {
  const { t } = useTranslation()
  const token = usePageToken()
  const source = `${buildConfig.DOMAIN}/predictApp/topics/`
  return <WebScreen title={t('home.button.prediction')} source={token && source} token={token} />
}
