/*
 * Draws one row of the list: the title, then the date and a chip for the type. A press hands the
 * whole record to the detail page, which can show the title at once even if the body has yet to
 * load.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Notice } from '@/account/content/answers'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'
import { navigator } from '@/navigation/route/navigator'

/** A notice in the list. */
export const Cell = observer(({ notice }: { notice: Notice }) => {
  const { t } = useTranslation()
  // A notice without a type skips the lookup. A type without a text, such as 99, gives an empty
  // string, so in both cases the chip is left out.
  const type = notice.type ? t(`announcement.type${notice.type}`, { defaultValue: '' }) : ''
  // The !! matters for the date: a time of 0 would otherwise leave a bare number in the View,
  // which React Native can't draw outside a Text.
  return (
    <TouchableOpacity
      style={styles.cell}
      onPress={() => navigator.navigate('announcementDetail', { data: notice })}
    >
      <Text style={styles.title}>{notice.title}</Text>
      <View style={styles.facts}>
        {!!notice.time && <Text style={styles.date}>{TimeZone.formatDate(notice.time)}</Text>}
        {!!type && <Text style={styles.chip}>{type}</Text>}
      </View>
    </TouchableOpacity>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  cell: {
    gap: 8,
    marginHorizontal: 20,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey2,
  },
  title: { fontSize: guide.fontSize.M, lineHeight: 20 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  date: { fontSize: guide.fontSize.S, color: colors.grey5 },
  chip: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 3,
    fontSize: guide.fontSize.XS10,
    color: colors.primary,
    backgroundColor: colors.rise3,
  },
})
