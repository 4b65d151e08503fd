/*
 * Draws one economic event as a card: a badge for its reading, its importance in stars, the time,
 * the title, and three figures side by side. The reading sets the colour of the badge, by way of
 * the user's colours for up and down.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { CalendarEvent } from '@/account/content/answers'
import { Icon } from '@/assets/Icon'
import { ColorTheme } from '@/components/ColorTheme'
import { DividerPopUp } from '@/components/pictures/DividerPopUp'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/**
 * The data carries the reading as Chinese text, so these are values to compare with and must not
 * be translated.
 */
const [bullish, bearish] = ['利多', '利空']
/**
 * One entry for each star drawn: an event with `star` 3 gets three solid and two light ones.
 */
const stars = [1, 2, 3, 4, 5]

/**
 * Any other reading is shown in grey. The colours are fetched at each call, not stored, because up
 * and down are a setting.
 */
function readingColor(reading: string) {
  if (reading === bullish) return ColorTheme.getUpColor()
  return reading === bearish ? ColorTheme.getDownColor() : colors.grey5
}

export const CalendarRow = observer(({ data }: { data: CalendarEvent }) => {
  const { t } = useTranslation()
  const color = readingColor(data.status_name)
  // Each key is also the end of a translation key, and their order is that of the columns. A
  // figure that is null or undefined shows as a dash, while a 0 is shown as it is.
  const values = { previousValue: data.previous, expected: data.consensus, announced: data.actual }
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        {!!data.status_name && (
          <Text style={[styles.badge, { color, borderColor: color }]}>{data.status_name}</Text>
        )}
        {stars.map((star) => (
          <Icon
            key={star}
            name={data.star >= star ? 'fa-solid fa-star' : 'fa-light fa-star'}
            size={12}
            color={colors.primary}
          />
        ))}
        <Text style={[styles.label, styles.time]}>{data.time_show}</Text>
      </View>
      <Text>{data.unit ? `${data.title}(${data.unit})` : data.title}</Text>
      <DividerPopUp />
      <View style={styles.line}>
        {Object.entries(values).map(([name, value]) => (
          <View key={name} style={[styles.line, styles.column]}>
            <Text style={styles.label}>{t(`calendar.${name}`)}</Text>
            <Text style={styles.value}>{value ?? '-'}</Text>
          </View>
        ))}
      </View>
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: 8, backgroundColor: colors.grey2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  column: { flex: 1 },
  badge: {
    marginRight: 6,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: 4,
    fontSize: guide.fontSize.XS10,
  },
  time: { marginLeft: 'auto' },
  label: { fontSize: guide.fontSize.S, color: colors.grey5 },
  value: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
})
