/*
 * Draws a pressable row with an icon, a title, an optional mark and a chevron. It keeps no state:
 * the caller decides the text, the mark and where a press leads.
 */
import { StyleSheet, View } from 'react-native'
import type { Drawing } from '@/assets/drawn/Drawing'
import { Icon, type IconName } from '@/assets/Icon'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { StatusMark } from '../shared/StatusMark'

export type SecurityItemProps = {
  /**
   * A string is taken as an icon name and goes to `Icon`; anything else goes to `Svg`.
   */
  icon: Drawing | IconName
  /**
   * `SecurityOverview` also uses it as the React key, so titles within one list must differ.
   */
  title: string
  /** Without it the row has no mark. */
  status?: boolean
  onPress: () => void
}

/** One setting of the security centre. */
export const SecurityItem = ({ icon, title, status, onPress }: SecurityItemProps) => (
  <PressableOpacity style={styles.row} onPress={onPress}>
    <View style={styles.icon}>
      {typeof icon === 'string' ? (
        <Icon name={icon} size={13} color={colors.grey5} />
      ) : (
        <Svg source={icon} width={18} fill={colors.grey5} stroke={colors.grey5} />
      )}
    </View>
    <Text style={styles.title}>{title}</Text>
    {status !== undefined && <StatusMark isVerified={status} />}
    <Icon name="fa-solid fa-chevron-right" size={13} color={colors.grey5} />
  </PressableOpacity>
)

const { colors } = appTheme
/**
 * The icon box is as wide as a drawing, 18, so the titles line up even beside a named icon of size
 * 13.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50, paddingHorizontal: 20 },
  icon: { alignItems: 'center', width: 18 },
  title: { flex: 1 },
})
