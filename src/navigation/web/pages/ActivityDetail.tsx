import { useTranslation } from 'react-i18next'
import type { RouteParams } from '@/navigation/route/RouteParams'
import { WebScreen } from '../WebScreen'

type Props = { route: { params?: RouteParams['activityDetailPage'] } }

/** A picture or page that a link of the server names, with a button to what it advertises. */
export function ActivityDetail({ route }: Props) {
  const { t } = useTranslation()
  const { url, token, btnText, btnLink } = route.params ?? {}
  return (
    <WebScreen
      title={t('common.activity')}
      source={url && `${url}?from=app`}
      isSourceForeign
      token={token}
      btnText={btnText}
      btnLink={btnLink}
    />
  )
}
