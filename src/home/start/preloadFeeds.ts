/*
 * Fills the news, tweet and calendar feeds before their pages ask for them. `preloadFeeds` starts
 * the three side by side and skips a feed that already has entries. Tweets take two requests in a
 * row, which `loadPosts` makes. The results land in the shared `app` object, so callers need not
 * use the returned promise.
 */
import dayjs from 'dayjs'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'

/**
 * An exact match: `zh-TW` counts as not Chinese and gets the English feeds.
 */
const isChinese = () => Lang.language === 'zh-CN'

async function loadPosts() {
  const { app } = Core.Launcher
  // Awaited first, because the ids for the second request are read from `twitterCategories`
  // afterwards.
  await app.updateTwitterList()
  // With no such category, both lists default to empty, and the request below goes out with empty
  // id texts.
  const { listIds = [], authorIds = [] } =
    app.twitterCategories[isChinese() ? 'crypto-cn' : 'crypto-en'] ?? {}
  await app.updateTwitterListContents({ page: 1, listId: listIds.join(','), authorId: authorIds.join(',') })
}

/** Preloads the empty feeds for the product pages, which load again whatever fails here. */
export function preloadFeeds() {
  const { app } = Core.Launcher
  // A feed with entries yields its length here, a plain number, which `allSettled` counts as
  // fulfilled. A load that rejects does not stop the others or reject the whole.
  return Promise.allSettled([
    app.newsList?.length || app.updateNewsList({ page: 1, lang: isChinese() ? 'zh' : 'en' }),
    app.tweets?.length || loadPosts(),
    app.calenderList.length || app.updateCalendar(dayjs().format('YYYYMMDD')),
  ])
}
