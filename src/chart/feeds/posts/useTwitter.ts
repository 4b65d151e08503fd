/*
 * Holds the choice of categories and loads the posts that belong to it. Ticks change categoryIds;
 * closing the pop-up copies them to appliedIds, whose joined text is the key of the first page's
 * loader. The posts and the page number live in the app's store. Later pages are requested with
 * appliedIds too, so they match the first page even while the ticks differ.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Tweet } from '@/account/content/answers'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { navigator } from '@/navigation/route/navigator'
import { uniqueById } from '../uniqueById'

/**
 * Each value is also the key under which getTweets looks up the category in the app, so the two
 * must agree. The topic and lang serve the label alone.
 */
const categories = [
  { value: 'crypto-en', topic: 'crypto', lang: 'en' },
  { value: 'fin-en', topic: 'financial', lang: 'en' },
  { value: 'crypto-cn', topic: 'crypto', lang: 'cn' },
  { value: 'fin-cn', topic: 'financial', lang: 'cn' },
]

function getTweets(page: number, keys: string[]) {
  const { app } = Core.Launcher
  // A key the app has no entry for adds nothing. Categories with the lists 1, 2 and 3 are
  // requested together, as "1,2,3".
  const chosen = keys.flatMap((key) => app.twitterCategories[key] ?? [])
  return app.updateTwitterListContents({
    page,
    listId: chosen.flatMap(({ listIds }) => listIds).join(','),
    authorId: chosen.flatMap(({ authorIds }) => authorIds).join(','),
  })
}

const handleTwitterDetail = (data: Tweet) => navigator.navigate('twitterDetailPage', { data })

export function useTwitter() {
  const { t } = useTranslation()
  const { app } = Core.Launcher
  const [categoryIds, setCategoryIds] = useState([Lang.language === 'zh-CN' ? 'crypto-cn' : 'crypto-en'])
  /** The categories that are requested. Ticks apply only when the pop-up closes. */
  const [appliedIds, setAppliedIds] = useState(categoryIds)
  const [modalVisible, setModalVisible] = useState(false)
  // A ref, because nothing on screen depends on it and setting it should not cause a render.
  const hasLists = useRef(false)

  const firstPage = useLoader(async () => {
    // The lists must be there before getTweets can look up their ids. The flag is set only after
    // they have arrived, so a failed request is made again by the next load.
    if (!hasLists.current) await app.updateTwitterList()
    hasLists.current = true
    await getTweets(1, appliedIds)
  }, appliedIds.join())

  const handleCategoryClose = () => {
    setModalVisible(false)
    // If the ticks are the same and in the same order as before, the loader's key doesn't change.
    setAppliedIds(categoryIds)
  }

  return {
    firstPage,
    tweets: uniqueById(app.tweets),
    loadNext: () => getTweets(app.twitterPage + 1, appliedIds),
    handleTwitterDetail,
    categoryData: categories.map(({ value, topic, lang }) => ({
      value,
      label: t(`pickerModal.twitter.${topic}`, { lang }),
    })),
    categoryIds,
    modalVisible,
    handleCategoryOpen: () => setModalVisible(true),
    handleCategoryClose,
    handleCategoryChange: setCategoryIds,
  }
}
