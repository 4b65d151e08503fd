/*
 * Loads the news in Chinese or English into the app's store and returns the stored rows without
 * duplicates, with loaders for the first and the next page.
 */
import { useEffect } from 'react'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { navigator } from '@/navigation/route/navigator'
import { uniqueById } from '../uniqueById'

/**
 * Defined outside the hook so that it stays the same function and the memo in NewsRow works.
 */
const handleNewsDetail = (id: number | string, uri: string) =>
  navigator.navigate('newsDetailPage', { id, uri })

export function useNews() {
  const { app } = Core.Launcher
  const lang = Lang.language === 'zh-CN' ? 'zh' : 'en'
  const firstPage = useLoader(() => app.updateNewsList({ page: 1, lang }), lang)
  // The page number is kept in the app, which outlives the list, so it is reset on unmount.
  useEffect(() => () => app.resetNewsPage(), [app])
  return {
    firstPage,
    rows: uniqueById(app.newsList),
    loadNext: () => app.updateNewsList({ page: app.newsPage + 1, lang }),
    handleNewsDetail,
  }
}
