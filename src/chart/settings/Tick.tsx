/*
 * Draws a check box with the app's own icons for on and off. It keeps no state: the caller passes
 * isOn and must change it in onPress.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { CheckBox } from '@/components/press/CheckBox'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

type Props = {
  title: string
  /**
   * Tells apart ticks that share a title, as the lines of an average do: all are titled "MA" but
   * labelled "MA 1", "MA 2" and so on.
   */
  label?: string
  isOn: boolean
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** A round check box with its title. */
export const Tick = ({ title, label, isOn, onPress, style }: Props) => (
  <CheckBox
    title={title}
    accessibilityLabel={label}
    checked={isOn}
    checkedIcon={<SvgXml xml={Icons.selected} height={size} />}
    uncheckedIcon={<View style={styles.circle} />}
    fontSize={appTheme.guide.fontSize.M}
    textStyle={styles.title}
    containerStyle={style}
    onPress={onPress}
  />
)

const size = Screen.w(18)
const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    borderColor: appTheme.colors.grey5,
  },
  title: { flexShrink: 1, marginLeft: 10 },
})
