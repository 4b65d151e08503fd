/*
 * Draws one row of a list in which one entry is chosen. The row keeps no state: the caller says
 * whether it is selected and changes that in answer to a press. Two heights come from the theme,
 * for the normal and the taller style.
 */
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { DividerPopUp } from '../pictures/DividerPopUp'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'

const { colors, guide } = appTheme

type Props = {
  text: string
  /**
   * Left out when empty. The `!!` in the row turns an empty string into false, so no bare string
   * ends up inside a view. The row's height is fixed and doesn't grow for this line.
   */
  subText?: string
  /**
   * Sets the checked state for screen readers, the background, the yellow text and the tick.
   */
  isSelected?: boolean
  /** The taller style with a line under each row. */
  isWithdraw?: boolean
  onPress?: () => void
}

/** A row of a single-choice list. */
export const Option = ({ text, subText, isSelected = false, isWithdraw = false, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={{ backgroundColor: isSelected ? '#272727' : undefined }}
  >
    <View style={[styles.row, { height: isWithdraw ? guide.space.withdrawItem : guide.space.mainTitle }]}>
      <View style={styles.line}>
        <Text style={[styles.text, isSelected && { color: colors.yellow }]}>{text}</Text>
        {isSelected && <SvgXml xml={Icons.selected} height={Screen.w(18)} />}
      </View>
      {!!subText && <Text style={[styles.subText, isWithdraw && styles.apart]}>{subText}</Text>}
    </View>
    {isWithdraw && <DividerPopUp />}
  </TouchableOpacity>
)

/**
 * `flexShrink` lets a long text give way, so the tick beside it stays in the row.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'center', paddingHorizontal: 20 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { flexShrink: 1, fontSize: guide.fontSize.M, color: '#ffffff' },
  subText: { fontSize: guide.fontSize.Regular, color: colors.grey5 },
  apart: { marginTop: guide.space.withdrawItemDescMarginTop },
})
