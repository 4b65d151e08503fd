/*
 * Renders a one-character input for each entry of `digits` and moves the focus between them. The
 * values belong to the parent: an edit goes out through `onChange` and comes back as new `digits`.
 * Kept here are only the refs needed to move the focus and the place of the focused box, which
 * gets a darker border.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { type Field, TextInput } from '@/components/inputs/TextInput'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  digits: string[]
  onChange: (place: number, digit: string) => void
  /** The return key in the last box. */
  onSubmit: () => void
}

/** A box for each digit. The caret moves forward on input and back on backspace. */
export function DigitBoxes({ digits, onChange, onSubmit }: Props) {
  const { t } = useTranslation()
  const boxes = useRef<(Field | null)[]>([])
  const [focused, setFocused] = useState(0)

  const handleChange = (place: number, digit: string) => {
    onChange(place, digit)
    // An emptied box keeps the focus. After the last box there is no ref at `place + 1`, so the
    // focus stays there too.
    if (digit) boxes.current[place + 1]?.focus()
  }
  const handleKey = (place: number, key: string) => {
    // A filled box deletes its own digit through `handleChange`. Only an empty one reaches back:
    // with 1, 2, '', '' a backspace at place 2 empties place 1 and focuses it.
    if (key !== 'Backspace' || digits[place] || place === 0) return
    onChange(place - 1, '')
    boxes.current[place - 1]?.focus()
  }

  return (
    <View style={styles.row}>
      {digits.map((digit, place) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place.
          key={place}
          innerRef={(box) => {
            // React passes null here when a box unmounts, hence the null in the ref's type.
            boxes.current[place] = box
          }}
          style={[styles.box, place === focused && styles.focused]}
          accessibilityLabel={t('auth.digit', { place: place + 1 })}
          value={digit}
          maxLength={1}
          keyboardType="number-pad"
          selectTextOnFocus
          autoFocus={place === 0}
          onFocus={() => setFocused(place)}
          onChangeText={(text) => handleChange(place, text)}
          onKeyPress={({ nativeEvent }) => handleKey(place, nativeEvent.key)}
          onSubmitEditing={place === digits.length - 1 ? onSubmit : undefined}
        />
      ))}
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 14 },
  box: {
    width: 48,
    height: 52,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: colors.grey6,
    borderRadius: 6,
    textAlign: 'center',
    fontSize: 22,
    fontWeight: '600',
  },
  focused: { borderColor: colors.black },
})
