import { StyleSheet, View } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { caption: string; value: string; unit?: string; onPress?: () => void }

/** Half of the figures box. A figure that leads somewhere is underlined. */
export const ReferFigure = ({ caption, value, unit, onPress }: Props) => (
  <View style={styles.half}>
    <Text style={styles.caption}>{caption}</Text>
    <TouchableOpacity disabled={!onPress} onPress={onPress}>
      <Text style={[styles.value, onPress && styles.link]} numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </Text>
    </TouchableOpacity>
    <Text style={styles.unit}>{unit}</Text>
  </View>
)

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  half: { flex: 1, alignItems: 'center', gap: 2 },
  caption: { fontSize: guide.fontSize.S, color: colors.grey5 },
  value: { fontSize: 24, fontWeight: '700', color: colors.yellowLight },
  link: { textDecorationLine: 'underline' },
  unit: { height: 13, fontSize: guide.fontSize.XS10 },
})
