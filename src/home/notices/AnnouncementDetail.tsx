/*
 * Shows one notice, found by the id of a link or taken from the record that the caller passed
 * along. It reads the shared notice list inside an observer, so once the load that the effect asks
 * for has filled that list, the full text appears by itself. Until then a known title stands alone
 * and the loader's state takes the place of the body.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { Html } from '@/components/html/Html'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { TimeZone } from '@/core/time/TimeZone'
import type { ParamsOf, ScreenProps } from '@/navigation/route/routeNames'
import { TitledPage } from '../TitledPage'

/** Cached notices have no body, so the loaded notice is preferred to the one passed in. */
function noticeOf({ id, data }: ParamsOf<'announcementDetail'>) {
  // Both ids are compared as strings, because a link carries its id as text: '7' finds the notice
  // with id 7.
  const wanted = String(id ?? data?.id)
  const listed = Core.Launcher.app.notices.find((notice) => String(notice.id) === wanted)
  // With an id only the list counts, so the result is undefined until the notice is listed.
  // Without one, a passed record that has a body survives a listed one whose content is empty.
  return id !== undefined || listed?.content ? listed : data
}

export const AnnouncementDetail = observer(({ route }: ScreenProps<'announcementDetail'>) => {
  const { t } = useTranslation()
  const notice = noticeOf(route.params ?? {})
  const { app } = Core.Launcher
  const isComplete = !!notice?.content
  // A link may name a notice that is newer than the list.
  useEffect(() => {
    // Depends on completeness, not on the notice, so a load that brings no body doesn't start the
    // next one.
    if (!isComplete) app.updateNotices(false, true)
  }, [app, isComplete])
  const { loader } = app.announcements.noticeFeed
  return (
    <TitledPage title={t('announcement.title')}>
      {notice ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
          <Text style={styles.title} accessibilityRole="header">
            {notice.title}
          </Text>
          <Text style={styles.date}>{notice.time ? TimeZone.formatDate(notice.time) : ''}</Text>
          {isComplete ? <Html html={notice.content} /> : <WhenKnown loader={loader}>{null}</WhenKnown>}
        </ScrollView>
      ) : (
        <WhenKnown loader={loader}>
          <EmptyBox />
        </WhenKnown>
      )}
    </TitledPage>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  body: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 40 },
  title: { fontSize: Screen.w(20), lineHeight: Screen.w(28), fontWeight: '600' },
  date: {
    marginTop: 8,
    marginBottom: 18,
    paddingBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey2,
    fontSize: guide.fontSize.S,
    color: colors.grey5,
  },
})
