/*
 * Shows the beginner's guide, in Chinese for `zhCN` and in English for any other language; it
 * needs no token, so it also opens for signed-out users.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Lang } from '@/core/language/Lang'
import { buildConfig } from '@/platform/buildConfig'
import { WebScreen } from '../WebScreen'

export const FaqPage = observer(() => {
  const { t } = useTranslation()
  const language = Lang.language === Lang.support.zhCN ? 'zh' : 'en'
  const source = `${buildConfig.SINGLE_PAGE_DOMAIN}/${language}/helpCenterApp/beginnerGuide/`
  return <WebScreen title={t('home.button.faq')} source={source} />
})
