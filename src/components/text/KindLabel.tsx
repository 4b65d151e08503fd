import { StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const height = 20

/** The kind of product after its name, such as "| Margin". It is left out where the name needs its room. */
export const KindLabel = ({ text, style }: { text: string; style: TextStyle }) => (
  <View style={styles.room}>
    <View style={styles.firstLine} />
    <View style={styles.label}>
      <View style={styles.divider} />
      <Text style={style}>{text}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  // It shrinks long before its neighbours do. The label then wraps into a second line, which is hidden.
  room: { flexShrink: 100_000, flexDirection: 'row', flexWrap: 'wrap', height, overflow: 'hidden' },
  firstLine: { height },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8, height, paddingLeft: 8 },
  divider: { width: 1, height: 12, backgroundColor: appTheme.colors.grey7 },
})
