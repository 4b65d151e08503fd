import { type ReactNode, useState } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const height = 20

type Props = {
  text: string
  style: TextStyle
  /** A badge that follows the label, and always shows. */
  children?: ReactNode
}

/** The kind of product after its name, such as "| Margin". It is left out where the name needs its room. */
export function KindLabel({ text, style, children }: Props) {
  const [badgeWidth, setBadgeWidth] = useState(0)
  return (
    <View style={[styles.room, { minWidth: badgeWidth }]}>
      <View style={styles.label}>
        <View style={styles.divider} />
        <Text style={style}>{text}</Text>
      </View>
      <View style={styles.badge} onLayout={({ nativeEvent }) => setBadgeWidth(nativeEvent.layout.width)}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // It shrinks long before its neighbours do. The badge then wraps into a second line, and only the last is shown.
  room: {
    flexShrink: 100_000,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    height,
    overflow: 'hidden',
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8, height, paddingLeft: 8 },
  divider: { width: 1, height: 12, backgroundColor: appTheme.colors.grey7 },
  badge: { flexDirection: 'row', alignItems: 'center', height },
})
