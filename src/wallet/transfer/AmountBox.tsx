/*
 * Draws the transfer amount as one labelled box that takes focus wherever it is pressed. The text
 * belongs to the caller: each edit goes out through onChangeText and returns as value, so the
 * caller may alter or ignore what was typed. Only the focus is kept here, for the border.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { FittedInput } from '@/components/inputs/FittedInput'
import type { Field } from '@/components/inputs/TextInput'
import { Pressable, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { walletStyles } from '../walletStyles'

type Props = { value: string; hasError: boolean; onChangeText: (text: string) => void }

export function AmountBox({ value, hasError, onChangeText }: Props) {
  const { t } = useTranslation()
  const input = useRef<Field>(null)
  // The border takes a colour only while this is true, so hasError shows there as fall0 only
  // during typing; a blurred box keeps its transparent border.
  const [isFocused, setIsFocused] = useState(false)
  return (
    <Pressable
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      style={[
        walletStyles.box,
        styles.box,
        isFocused && { borderColor: hasError ? colors.fall0 : colors.primary },
      ]}
      onPress={() => input.current?.focus()}
    >
      <Text style={walletStyles.label}>{t('assets.transfer.amount')}</Text>
      <FittedInput
        innerRef={input}
        accessibilityLabel={t('assets.transfer.amount')}
        placeholder="0"
        placeholderTextColor={colors.grey7}
        keyboardType="decimal-pad"
        returnKeyType="done"
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[walletStyles.figure, styles.input]}
      />
    </Pressable>
  )
}

const { colors } = appTheme
/**
 * The border is 1 wide even when transparent, so focus changes its colour without shifting the
 * content.
 */
const styles = StyleSheet.create({
  box: { height: 60, paddingHorizontal: 15, borderWidth: 1, borderColor: 'transparent', borderRadius: 8 },
  input: { flex: 1, minWidth: 0, padding: 0, textAlign: 'right', fontSize: 25 },
})
