/*
 * Lets the user choose digits one by one or by a shortcut for all, odd or even ones. Both ways
 * write to SheetOptions, and the marks on the choices are read back from there, so a shortcut and
 * its digits are shown from the same state. The window opens at the coord it is given, moved left
 * where it would leave the screen.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Backdrop } from '@/components/dialogs/Backdrop'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { DIGITS, SheetOptions } from '../SheetOptions'
import type { Coord } from './usePopupPlace'

const { colors } = appTheme
const mantissaWidth = 218
/**
 * The furthest left edge that keeps the panel 8 points inside the screen. On a screen 390 wide it
 * is 390 - 218 - 8 = 164, so a panel asked to start at 200 starts at 164.
 */
const lastLeft = Screen.screenWidth - mantissaWidth - 8
/**
 * Widens the touch area by 4 points on each side. The gaps between choices are at least 8, so
 * neighbouring areas meet without overlapping.
 */
const reach = { top: 4, bottom: 4, left: 4, right: 4 }
/**
 * The other kinds need no button: pressing the chosen shortcut again gives NONE, and single digits
 * can add up to CUSTOM.
 */
const shortcuts = [
  { kind: DIGITS.ALL, label: 'tradeSheet.options.all' },
  { kind: DIGITS.ODD, label: 'tradeSheet.options.odd' },
  { kind: DIGITS.EVEN, label: 'tradeSheet.options.even' },
]

type ChoiceProps = { text: string; isChosen: boolean; style: StyleProp<ViewStyle>; onPress: () => void }

/**
 * Reads no store itself, so the observing parent has to pass in whether it is chosen.
 */
const Choice = ({ text, isChosen, style, onPress }: ChoiceProps) => (
  <PressableOpacity
    role="checkbox"
    aria-checked={isChosen}
    hitSlop={reach}
    style={[styles.choice, style, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
  </PressableOpacity>
)

const handleClose = () => SheetOptions.setDigitEnabled(false)
/**
 * A second press on the chosen shortcut takes it back: with ODD chosen, ODD leads to NONE and EVEN
 * leads to EVEN.
 */
const handleTypeChange = (kind: number) =>
  SheetOptions.setDigitsType(kind === SheetOptions.digitsType ? DIGITS.NONE : kind)

/**
 * The kind is worked out from the chosen digits, so the digit must change first. When 9 joins 1,
 * 3, 5 and 7, the kind becomes ODD; in the other order it would lag one press behind.
 */
function handleChange(digit: number) {
  SheetOptions.setDigitSelect(digit)
  SheetOptions.syncDigitsType()
}

/** The last digits of the end price that the bet names. */
export const BinaryDigitsPopup = observer(({ coord }: { coord: Coord }) => {
  const { t } = useTranslation()
  return (
    <ModalWindow isVisible onRequestClose={handleClose}>
      <Backdrop transparent onPress={handleClose} />
      <View
        role="group"
        aria-label={t('tradeSheet.options.digits')}
        style={[styles.panel, { top: coord.top, left: Math.min(coord.left, lastLeft) }]}
      >
        <View style={styles.shortcuts}>
          {shortcuts.map(({ kind, label }) => (
            <Choice
              key={kind}
              text={t(label)}
              isChosen={kind === SheetOptions.digitsType}
              style={styles.shortcut}
              onPress={() => handleTypeChange(kind)}
            />
          ))}
        </View>
        <View style={styles.digits}>
          {SheetOptions.digitsData.map((digit) => (
            <Choice
              key={digit}
              text={String(digit)}
              isChosen={SheetOptions.digitSelect.includes(digit)}
              style={styles.digit}
              onPress={() => handleChange(digit)}
            />
          ))}
        </View>
      </View>
    </ModalWindow>
  )
})

/**
 * Padding and borders leave 218 - 24 - 2 = 192 points for the digits. Five circles of 28 with four
 * gaps of 12 take 188, so a row holds five, and a wider circle or gap would break that.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    width: mantissaWidth,
    gap: 10,
    padding: 12,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.grey6,
    backgroundColor: colors.grey2,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.5)',
  },
  shortcuts: { flexDirection: 'row', gap: 8 },
  digits: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 8,
  },
  choice: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: colors.grey6 },
  shortcut: { flex: 1, height: 26, borderRadius: 6 },
  digit: { width: 28, height: 28, borderRadius: 14 },
  chosen: { borderColor: colors.black },
  text: { fontSize: 12, color: colors.grey5 },
  chosenText: { color: colors.black },
})
