import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Field } from '@/components/inputs/TextInput'
import { PressableOpacity, Svg, Svgs, Text, TextInput } from '@/components/uiKit'
import { useWhileShown } from '@/components/useWhileShown'
import { numberWithCommas } from '@/core/numbers/format'
import { appTheme } from '@/core/theme/appTheme'
import { reach } from '../walletStyles'

type Props = {
  label: string
  value: string
  unit: string
  onChangeText: (text: string) => void
  /** Only a fiat currency can be changed. */
  onUnitPress?: () => void
  /** Whether it may take the focus by itself: not under a sheet, nor before the offers fill in a figure. */
  takesFocus: boolean
}

const focusDelay = 1000

/** The large figure with its unit. The field is as wide as an unseen copy of its text. */
export function EntryField({ label, value, unit, onChangeText, onUnitPress, takesFocus }: Props) {
  const { t } = useTranslation()
  const input = useRef<Field>(null)
  const [wasFocused, setWasFocused] = useState(false)
  const text = numberWithCommas(value)

  useWhileShown(
    () => {
      const timer = setTimeout(() => input.current?.focus(), focusDelay)
      return () => clearTimeout(timer)
    },
    { when: !wasFocused && takesFocus },
  )
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <Text aria-hidden numberOfLines={1} style={[styles.figure, styles.copy]}>
          {text}
        </Text>
        <TextInput
          innerRef={input}
          accessibilityLabel={label}
          placeholder="0"
          placeholderTextColor={colors.grey7}
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={text}
          onChangeText={onChangeText}
          // The caret would stand behind the decimals, where a further digit changes nothing.
          selectTextOnFocus
          onFocus={() => setWasFocused(true)}
          style={[styles.figure, styles.input]}
        />
      </View>
      <PressableOpacity
        accessibilityLabel={onUnitPress ? `${t('kit.currency')}, ${unit || '--'}` : unit}
        style={styles.unit}
        hitSlop={{ ...reach, left: 0 }}
        disabled={!onUnitPress}
        onPress={onUnitPress}
      >
        <Text style={styles.unitText}>{unit || '--'}</Text>
        {onUnitPress && <Svg source={Svgs.other.down} width={8} fill={colors.grey5} />}
      </PressableOpacity>
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 36 },
  field: { flexShrink: 1, minWidth: 36, height: 44 },
  figure: { fontSize: 30, fontWeight: 'bold', textAlign: 'right' },
  copy: { paddingLeft: 6, opacity: 0 },
  input: { position: 'absolute', width: '100%', height: '100%', padding: 0 },
  unit: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  unitText: { fontSize: 16, fontWeight: '500' },
})
