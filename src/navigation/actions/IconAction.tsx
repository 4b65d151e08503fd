/*
 * Draws an icon, its label and an optional badge as one button, and passes the press through
 * useBarPress, so demo mode may end before the action runs.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { useBarPress } from './useBarPress'

/**
 * The badge is drawn last, over the icon, and has to position itself. With isNarrow the button
 * gives up its share of the row.
 */
type Props = { label: string; icon: ReactNode; badge?: ReactNode; isNarrow?: boolean; onPress: () => void }

/** A small picture over its name. */
export const IconAction = ({ label, icon, badge, isNarrow, onPress }: Props) => (
  <TouchableOpacity
    style={[styles.action, !isNarrow && styles.share]}
    accessibilityLabel={label}
    onPress={useBarPress(onPress)}
  >
    {icon}
    <Text style={styles.label} numberOfLines={1}>
      {label}
    </Text>
    {badge}
  </TouchableOpacity>
)

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  action: { alignItems: 'center', justifyContent: 'center', gap: 4, height: 48 },
  share: { flex: 2 },
  label: { fontSize: guide.fontSize.XS10, color: colors.grey8 },
})
