/*
 * Draws the range picker from an editor object and keeps no state of its own. Presses on the
 * presets, the two ends and Reset go to the editor, as do the days from the wheel, and the dialog
 * shows what the editor returns on the next render. The wheel also reports when it spins, upon
 * which the editor disables the buttons until it rests, so that a day still being turned is not
 * confirmed. Closing and confirming are left to the parent.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { dateConvertWithFormat } from '@/core/time/dateHelpers'
import { ModalWindow } from '../dialogs/ModalWindow'
import { FlatButton } from '../press/FlatButton'
import { PressableOpacity } from '../press/PressableOpacity'
import { touchTarget } from '../press/touchTarget'
import { Text } from '../text/Text'
import { DateWheel } from './DateWheel'
import { RangeButton } from './RangeButton'
import type { RangeEditor } from './useCustomizeSelectDateModal'

/** The first and the last day, as "YYYY-MM-DD". */
export type DayRange = { startDate: string; endDate: string }

type Props = {
  isVisible: boolean
  /**
   * Made by the parent outside the modal, so the edits outlive a hidden dialog. Its
   * `datePickerDate` is the day of the focused end, which is the one the wheel changes.
   */
  editor: RangeEditor
  /**
   * Called by the cross and by the modal's own close request. Without it a press on the cross does
   * nothing.
   */
  onClose?: () => void
  /**
   * Gets both days as the editor holds them. Confirm is disabled unless both are well formed and
   * the first is not after the last; one day may be both.
   */
  onConfirm?: (range: DayRange) => void
}

const crossSize = 23

/** Presets, start and end date, and a wheel for the focused date. The state is in `editor`. */
export function DateRangeDialog({ isVisible, editor, onClose, onConfirm }: Props) {
  const { t } = useTranslation()
  const { minDateText, maxDateText, minDateIsFocused, handleDisabled } = editor

  // Builds the button of one end. With `minDateIsFocused` false, `isFirst` false matches, so the
  // last day is outlined and takes no press, being in focus already, while a press on the first
  // day moves the focus there. A day that cannot be formatted leaves the button empty.
  const end = (day: string, isFirst: boolean) => (
    <RangeButton
      text={dateConvertWithFormat(day, 'YYYY/MM/DD') ?? ''}
      isSelected={isFirst === minDateIsFocused}
      isDisabled={handleDisabled || isFirst === minDateIsFocused}
      selectedTextColor={colors.lightText}
      onPress={() => editor.updateMinDateIsFocused(isFirst)}
    />
  )

  return (
    <ModalWindow isVisible={isVisible} onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <View style={styles.panel}>
          <View style={styles.header}>
            <Text style={styles.title} accessibilityRole="header">
              {t('assets.profitData.popup.title')}
            </Text>
            <PressableOpacity
              accessibilityLabel={t('kit.close')}
              hitSlop={touchTarget(crossSize)}
              onPress={onClose}
            >
              <Icon name="fa-regular fa-xmark" size={crossSize} color={colors.grey5} />
            </PressableOpacity>
          </View>
          <View style={styles.body}>
            <View style={styles.row}>
              {editor.datesTypeButtons.map(({ type, text }) => (
                <RangeButton
                  key={type}
                  text={text}
                  isSelected={type === editor.datesType}
                  isDisabled={handleDisabled}
                  onPress={() => editor.datesTypeButtonPress(type)}
                />
              ))}
            </View>
            <View style={styles.row}>
              {end(minDateText, true)}
              <Text style={styles.between}>~</Text>
              {end(maxDateText, false)}
            </View>
            <DateWheel
              date={editor.datePickerDate}
              minimumDate={editor.minimumDate}
              maximumDate={editor.maximumDate}
              onDateChange={editor.onDatePickerDateChange}
              onStateChange={editor.updateDatePickerState}
            />
            <View style={styles.row}>
              <FlatButton
                grey2
                containerStyle={styles.button}
                disabled={handleDisabled}
                onPress={editor.resetButtonPress}
              >
                {t('assets.profitData.popup.reset')}
              </FlatButton>
              <FlatButton
                rise
                containerStyle={styles.button}
                disabled={editor.confirmButtonPressDisabled}
                onPress={() => onConfirm?.({ startDate: minDateText, endDate: maxDateText })}
              >
                {t('assets.profitData.popup.confirm')}
              </FlatButton>
            </View>
          </View>
        </View>
      </View>
    </ModalWindow>
  )
}

/**
 * Declared below the component, which is possible because it reads them only when it renders,
 * after the module has run.
 */
const { colors, guide } = appTheme
/**
 * The body grows to fill the panel's minimum height and spreads its rows over it. Higher content
 * makes the panel higher.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000CC' },
  panel: { width: Screen.w(390), minHeight: Screen.h(484), borderRadius: 12, backgroundColor: colors.grey2 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: 18,
    borderBottomWidth: 1,
    borderBottomColor: colors.greyOutline,
  },
  title: { fontSize: guide.fontSize.L },
  body: { flexGrow: 1, justifyContent: 'space-between', gap: 16, padding: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  between: { color: colors.grey5 },
  button: { flex: 1 },
})
