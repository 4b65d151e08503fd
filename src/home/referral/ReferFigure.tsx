/*
 * Stacks a caption, a figure and its unit, centred in half of a box. Without a handler the figure
 * can't be pressed and has no underline.
 */
import { StyleSheet, View } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { caption: string; value: string; unit?: string; onPress?: () => void }

/** Half of the figures box. A figure that leads somewhere is underlined. */
export const ReferFigure = ({ caption, value, unit, onPress }: Props) => (
  <View style={styles.half}>
    <Text style={styles.caption}>{caption}</Text>
    <TouchableOpacity style={styles.room} disabled={!onPress} hitSlop={touchHeight(32)} onPress={onPress}>
      <FittedText style={[styles.value, onPress && styles.link]}>{value}</FittedText>
    </TouchableOpacity>
    <Text style={styles.unit}>{unit}</Text>
  </View>
)

const { colors, guide } = appTheme
/**
 * The room stretches although the half centres its children, so the figure can use the full width
 * before it has to shrink. The unit keeps its height of 13 even when empty, so that the figures of
 * both halves stay level.
 */
const styles = StyleSheet.create({
  half: { flex: 1, alignItems: 'center', gap: 2 },
  caption: { fontSize: guide.fontSize.S, color: colors.grey5 },
  room: { alignSelf: 'stretch' },
  value: { textAlign: 'center', fontSize: 24, fontWeight: '700', color: colors.yellowLight },
  link: { textDecorationLine: 'underline' },
  unit: { height: 13, fontSize: guide.fontSize.XS10 },
})
