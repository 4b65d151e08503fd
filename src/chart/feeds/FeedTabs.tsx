/*
 * Offers the feeds that exist in the app's language as a row of tabs and renders the chosen one
 * below. The chosen index lives in the shared `Tab` store, outside this component, so it is
 * checked against the offered feeds at each render and set back on unmount.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Tab as TabBar } from '@/components/bars/Tab'
import { Lang } from '@/core/language/Lang'
import { appTheme } from '@/core/theme/appTheme'
import { Tab } from '@/product/Tab'
import { CalendarFeed } from './calendar/CalendarFeed'
import { NewsList } from './news/NewsList'
import { TwitterFeed } from './posts/TwitterFeed'

/**
 * An entry without `languages` is offered in every language. The order here is the order of the
 * tabs.
 */
const feeds = [
  { name: 'news', Feed: NewsList },
  { name: 'twitter', Feed: TwitterFeed, languages: ['en-US', 'zh-CN'] },
  { name: 'calendar', Feed: CalendarFeed, languages: ['zh-CN'] },
]

/** News, posts and the economic calendar, as far as the app's language has them. The page around it scrolls. */
export const FeedTabs = observer(() => {
  const { t } = useTranslation()
  // With en-US this leaves news and twitter, with zh-CN all three, and with another or unknown
  // language just news.
  const offered = feeds.filter(({ languages }) => languages?.includes(Lang.language ?? '') ?? true)
  // The index counts offered feeds, so it can be too high after a change of language: 2 is the
  // calendar in zh-CN, but en-US has only 0 and 1 and falls back to 0.
  const index = Tab.feedTabIndex < offered.length ? Tab.feedTabIndex : 0
  const Feed = offered[index]?.Feed ?? NewsList
  // Without this the next product page would open on the tab left here.
  useEffect(() => () => Tab.setFeedTabIndex(0), [])
  return (
    <View style={styles.feeds}>
      <TabBar
        value={index}
        onChange={Tab.setFeedTabIndex}
        gap={4}
        outerStyle={styles.bar}
        activeType="BG"
        activeBg={colors.grey3}
        activeColor={colors.black}
        activeFontWeight="bold"
        textStyleWrap={styles.label}
        textStyleWrapBg={styles.labelGround}
        indicatorWrapStyle={styles.hidden}
      >
        {offered.map(({ name }) => (
          <TabBar.Item key={name}>{t(`product.tab.feedSub.${name}`)}</TabBar.Item>
        ))}
      </TabBar>
      <Feed />
    </View>
  )
})

const { colors } = appTheme
const styles = StyleSheet.create({
  // A minimum height while a feed loads, or the page would jump at every tab change.
  feeds: { minHeight: 420 },
  bar: { height: 26, marginVertical: 12, marginHorizontal: 20 },
  label: { height: 26, paddingHorizontal: 10, paddingTop: 0, paddingBottom: 0 },
  labelGround: { borderRadius: 4 },
  hidden: { display: 'none' },
})
