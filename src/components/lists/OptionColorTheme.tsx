/*
 * Draws one selectable card for a colour scheme: an up swatch, a down swatch and a label, with a
 * preview picture below. The colours and the preview are looked up in ColorTheme by the card's own
 * `value`, so cards for different schemes can stand side by side. The card keeps no state: the
 * list that renders it decides whether it is selected and what a press does.
 */
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SettingIcons } from '@/assets/SettingIcons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { ColorTheme } from '../ColorTheme'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'

const { colors, guide } = appTheme

type Props = { value: string; text: string; isSelected?: boolean; onPress?: () => void }

const Swatch = ({ color, arrow }: { color: string; arrow: string }) => (
  <View style={[styles.swatch, { backgroundColor: color }]}>
    <SvgXml xml={arrow} height={10} />
  </View>
)

/** A card that previews a colour scheme in its own colours, whichever scheme is active. */
export const OptionColorTheme = ({ value, text, isSelected = false, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.card, isSelected && { backgroundColor: colors.greyOutline }]}
  >
    <View style={styles.line}>
      <Swatch color={ColorTheme.getUpColor(value)} arrow={SettingIcons.arrowUp} />
      <Swatch color={ColorTheme.getDownColor(value)} arrow={SettingIcons.arrowDown} />
      <Text style={[styles.text, isSelected && { color: colors.yellow }]}>{text}</Text>
      {isSelected && <SvgXml xml={Icons.selected} height={Screen.w(18)} />}
    </View>
    <View style={styles.preview}>
      <SvgXml xml={ColorTheme.getUpDownSvg(value)} width="100%" height="100%" />
    </View>
  </TouchableOpacity>
)

/**
 * The card's height is fixed and the preview takes what is left: 143 less 20 of top padding and a
 * line of at least 19 gives at most 104, of which 24 is the preview's own padding. A taller line
 * therefore shrinks the picture.
 */
const styles = StyleSheet.create({
  card: {
    height: 143,
    marginTop: 20,
    marginHorizontal: 20,
    paddingTop: 20,
    paddingHorizontal: 20,
    borderRadius: 10,
    backgroundColor: '#272727',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 19 },
  swatch: { alignItems: 'center', justifyContent: 'center', width: 19, height: 19, borderRadius: 4 },
  text: { flex: 1, fontSize: guide.text.md, color: '#ffffff' },
  preview: { flex: 1, paddingVertical: 12 },
})
