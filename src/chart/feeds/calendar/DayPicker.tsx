/*
 * Lets the user turn a wheel to a day between two limits and hands the day over on confirmation.
 * The choice stays in the dialog until then, so cancelling or pressing beside it changes nothing
 * for the caller. Closing is up to the caller, in both callbacks.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DateWheel } from '@/components/dates/DateWheel'
import { Dialog } from '@/components/dialogs/Dialog'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  date: string
  earliest: string
  latest: string
  onConfirm: (date: string) => void
  onCancel: () => void
}

/** A dialog for choosing one day. It is placed when it opens. */
export function DayPicker({ date, earliest, latest, onConfirm, onCancel }: Props) {
  const { t } = useTranslation()
  // `date` is read only on mounting; a later change of it does not move the wheel. The caller must
  // mount the dialog anew for each opening.
  const [chosen, setChosen] = useState(date)
  // While the wheel spins, `chosen` may still be the day before the turn, so confirming is blocked
  // until it rests.
  const [isTurning, setIsTurning] = useState(false)
  return (
    <Dialog isVisible hideClose onBackdropPress={onCancel}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('calendar.datetimePicker.title')}
      </Text>
      <DateWheel
        date={chosen}
        minimumDate={earliest}
        maximumDate={latest}
        onDateChange={setChosen}
        onStateChange={(state) => setIsTurning(state === 'spinning')}
      />
      <View style={styles.buttons}>
        <FlatButton
          grey2
          containerStyle={styles.button}
          title={t('calendar.datetimePicker.cancelText')}
          onPress={onCancel}
        />
        <FlatButton
          primary
          disabled={isTurning}
          containerStyle={styles.button}
          title={t('calendar.datetimePicker.confirmText')}
          onPress={() => onConfirm(chosen)}
        />
      </View>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  title: { marginBottom: 12, textAlign: 'center', fontSize: appTheme.guide.fontSize.L },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
})
