/*
 * Rolls the pinned notices through a strip one line high, between an icon and a button for the
 * full list. The hook returns an empty array until a load has finished, so the strip is there
 * before its lines are. The carousel's page also tells which notice to open when a press lands
 * above or below the line.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Notice } from '@/account/content/answers'
import { HomeIcons } from '@/assets/HomeIcons'
import { Carousel } from '@/components/carousel/Carousel'
import { useCarousel } from '@/components/carousel/useCarousel'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Pressable } from '@/components/press/Pressable'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { useTicker } from './useTicker'

/**
 * Strip, lines, icons and the carousel's size all use this height, so that a step of the carousel
 * stays one line long.
 */
const height = 18
const period = 2000

/** One line that rolls through the pinned notices, with a link to the full list. */
export const AnnouncementTicker = observer(() => {
  const { t } = useTranslation()
  const notices = useTicker()
  const carousel = useCarousel({ count: notices.length, size: height, isVertical: true, period })
  // The page may point at nothing while there are no notices; the press is then ignored.
  const open = (notice?: Notice) => notice && navigator.navigate('announcementDetail', { data: notice })
  return (
    <View style={styles.strip}>
      <SvgXml xml={HomeIcons.notice} width={height} color={colors.black} />
      <View style={styles.lines}>
        {/* The lines roll in a slit of their own height, which no touch slop can leave. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={styles.reach}
          onPress={() => open(notices[carousel.page])}
        />
        <Carousel carousel={carousel}>
          {notices.map((notice) => {
            // An unknown type yields an empty string instead of the raw key, and the bracketed
            // label is left out.
            const type = t(`home.announcement.type${notice.type}`, { defaultValue: '' })
            return (
              <TouchableOpacity key={notice.id} style={styles.line} onPress={() => open(notice)}>
                {!!type && <Text style={styles.type}>{`[${type}]`}</Text>}
                <Text style={styles.title} numberOfLines={1}>
                  {notice.title}
                </Text>
              </TouchableOpacity>
            )
          })}
        </Carousel>
      </View>
      <TouchableOpacity
        hitSlop={{ ...touchHeight(height), left: 10, right: 16 }}
        accessibilityLabel={t('announcement.title')}
        onPress={() => navigator.navigate('announcementPage')}
      >
        <SvgXml xml={HomeIcons.list} width={height} color={colors.black} />
      </TouchableOpacity>
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * The reach lies beneath the carousel and extends the 18 of the line by 18 above and 8 below,
 * which makes 44 to touch.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 10, height, marginTop: 10, marginBottom: 4, marginHorizontal: 20 },
  lines: { flex: 1 },
  reach: { position: 'absolute', top: -18, bottom: -8, left: 0, right: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5, height },
  type: { fontSize: guide.fontSize.S, color: colors.primary },
  title: { flex: 1, fontSize: guide.fontSize.S },
})
