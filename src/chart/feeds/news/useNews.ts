import { useCallback, useEffect } from 'react'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { navigator } from '@/navigation/route/navigator'
import { uniqueById } from '../uniqueById'
import { useLoad } from '../useLoad'

const handleNewsDetail = (id: number | string, uri: string) =>
  navigator.navigate('newsDetailPage', { id, uri })

export function useNews() {
  const { app } = Core.Launcher
  const lang = Lang.language === 'zh-CN' ? 'zh' : 'en'
  const getNewsList = useCallback((page = 1) => app.updateNewsList({ page, lang }), [app, lang])
  useEffect(() => () => app.resetNewsPage(), [app])
  return {
    ...useLoad(getNewsList),
    rows: uniqueById(app.newsList),
    loadNext: () => getNewsList(app.newsPage + 1),
    handleNewsDetail,
  }
}
