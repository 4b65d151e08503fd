/*
 * Turns typed text into a number for the parent. Each change is parsed and handed up through
 * onChange, and the box then shows the value that comes back, unless the locally kept text still
 * stands for that same number.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Input } from '@/components/inputs/Input'
import { appTheme } from '@/core/theme/appTheme'
import { typedInteger, typedNumber } from './typedNumber'

type Props = { label: string; value: number; isDecimal?: boolean; onChange: (value: number) => void }

export function NumberField({ label, value, isDecimal = false, onChange }: Props) {
  // A decimal stays as it is typed, or "0.0" could never become "0.05".
  const [typed, setTyped] = useState<string>()
  // Only the first comma is replaced: "1,5" is read as 1.5, while "1,5,2" becomes "1.5,2", which
  // is invalid and gives 1.
  const handleText = (entered: string) => {
    // Many countries write a comma, and their number pads have no point.
    const text = isDecimal ? entered.replace(',', '.') : entered
    if (isDecimal) setTyped(text)
    onChange(isDecimal ? typedNumber(text) : typedInteger(text))
  }
  // The kept text wins only while it equals the value: "0." stays because both are 0, but "5000"
  // is capped to 999, so the box shows 999.
  return (
    <Input
      backdrop
      onFocusfixToEnd
      accessibilityLabel={label}
      keyboardType={isDecimal ? 'decimal-pad' : 'number-pad'}
      inputHeight={32}
      inputFontSize={appTheme.guide.fontSize.M}
      borderBottomColor={appTheme.colors.grey1}
      renderErrorMessage={false}
      containerStyle={styles.box}
      style={styles.text}
      value={typed !== undefined && Number(typed) === value ? typed : value}
      onChangeText={handleText}
    />
  )
}

const styles = StyleSheet.create({ box: { width: 88 }, text: { textAlign: 'center' } })
