/*
 * Draws a menu row as one button: icon, label, an optional value and an arrow. The user drawer and
 * the about page build their lists from it, and the caller decides what a press does.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  icon: string
  /**
   * Serves as the visible text and as the accessibility label. The visible text is cut to one
   * line; the other stays whole.
   */
  label: string
  /** Shown before the arrow. */
  value?: ReactNode
  hasArrow?: boolean
  onPress: () => void
}

/** A row that leads somewhere. */
export const SettingItem = ({ icon, label, value, hasArrow = true, onPress }: Props) => (
  <TouchableOpacity style={styles.row} accessibilityLabel={label} onPress={onPress}>
    <View style={styles.icon}>
      <SvgXml xml={icon} width={18} color={colors.grey5} />
    </View>
    <Text style={styles.label} numberOfLines={1}>
      {label}
    </Text>
    {value}
    {hasArrow && <SvgXml xml={Icons.right} height={10} color={colors.grey5} />}
  </TouchableOpacity>
)

const { colors, guide } = appTheme
/**
 * The label takes all the free width, which pushes the value and the arrow to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingHorizontal: 20 },
  icon: { width: 20, alignItems: 'center' },
  label: { flex: 1, fontSize: guide.fontSize.M },
})
