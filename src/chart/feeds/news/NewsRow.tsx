/*
 * Draws one news item as a pressable row with its title, its date and a thumbnail if it has one.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { News } from '@/account/content/answers'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

type Props = { data: News; onPress: (id: News['id'], thumb: string) => void }

/**
 * memo compares the props by identity, so it spares a row only while the parent passes the same
 * handler; a function created in each render would redraw them all.
 */
export const NewsRow = memo(({ data: { id, title, date, thumb }, onPress }: Props) => {
  // An address of blanks alone trims to an empty one, and the row then leaves the picture out. The
  // trimmed address is also what a press hands to onPress.
  const uri = thumb.trim()
  return (
    <TouchableOpacity style={styles.row} onPress={() => onPress(id, uri)}>
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={3}>
          {title}
        </Text>
        <Text style={styles.date}>{date}</Text>
      </View>
      {!!uri && <Image source={{ uri }} contentFit="fill" style={styles.picture} />}
    </TouchableOpacity>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 80, paddingHorizontal: 20 },
  texts: { flex: 1, gap: 4 },
  title: { lineHeight: 18 },
  date: { fontSize: guide.fontSize.XS10, color: colors.grey5 },
  picture: { width: Screen.w(80), height: Screen.w(60), borderRadius: 6, backgroundColor: colors.grey2 },
})
