import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Badge } from './Badge'

type Props = { value: number; style?: StyleProp<ViewStyle> }

/** A small number beside a name or over a picture. */
export const CountBadge = ({ value, style }: Props) => (
  <Badge value={value} badgeStyle={[styles.badge, style]} textStyle={styles.count} />
)

const styles = StyleSheet.create({
  badge: { minWidth: 16, minHeight: 16, paddingHorizontal: 4, paddingBottom: 0 },
  count: { fontSize: 10, lineHeight: 14 },
})
