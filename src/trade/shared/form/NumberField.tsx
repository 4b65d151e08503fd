import { type RefObject, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { FittedInput } from '@/components/inputs/FittedInput'
import type { Field } from '@/components/inputs/TextInput'
import { Pressable } from '@/components/press/Pressable'
import { typing } from '@/components/sight/typing'
import { steady } from '@/components/steady'
import { Text } from '@/components/text/Text'
import { numberWithCommas } from '@/core/numbers/format'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'
import { FieldSwitch } from './FieldSwitch'

const { colors } = appTheme

type Props = {
  label: string
  /** The plain text. The field adds thousands separators while it has no focus. */
  value: string
  placeholder?: string
  /** Shown before the number, such as "$". */
  prefix?: string
  /** Shows the value in grey and takes no typing. */
  isReadOnly?: boolean
  hasError?: boolean
  /** Offers a minus on the keyboard. */
  isSigned?: boolean
  /** Shown at the right: a unit, or with `onUnitPress` a switch such as the order type. */
  unit?: string
  unitWidth?: number
  inputRef?: RefObject<Field | null>
  style?: StyleProp<ViewStyle>
  onChangeText?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  /** A press on the box, also on a read-only one. By default it gives the field the focus. */
  onPress?: () => void
  onUnitPress?: () => void
}

// Only this iOS keyboard has a minus.
const signedKeyboard = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric'

/** In a browser a field is the page's own input. Elsewhere it has none of these members. */
const browserInput = ({ current }: RefObject<Field | null>) => (current ?? {}) as Partial<HTMLInputElement>

/** A number input with its label above. */
export const NumberField = steady(function NumberField(props: Props) {
  const { label, value, prefix, isReadOnly = false, hasError = false, unit, unitWidth = 96 } = props
  const ownRef = useRef<Field>(null)
  const input = props.inputRef ?? ownRef
  const [hasFocus, setHasFocus] = useState(false)
  const isTyping = hasFocus && !isReadOnly
  const isAllSelected = useRef(false)
  const unitStyle = useMemo(() => [styles.unit, { width: unitWidth }], [unitWidth])

  // The Tab key selects all, and what is typed next replaces it. Taking away the separators ends the selection.
  useLayoutEffect(() => {
    if (hasFocus && isAllSelected.current) browserInput(input).select?.()
  }, [hasFocus, input])

  const handleFocus = () => {
    const { value: text, selectionStart, selectionEnd } = browserInput(input)
    isAllSelected.current = !!text && selectionStart === 0 && selectionEnd === text.length
    setHasFocus(true)
    props.onFocus?.()
  }
  const handleBlur = () => {
    setHasFocus(false)
    props.onBlur?.()
  }
  const handleChangeText = (text: string) => {
    typing.start()
    props.onChangeText?.(text)
  }
  const handlePress = () => {
    if (props.onPress) props.onPress()
    else if (!isReadOnly) input.current?.focus()
  }
  return (
    <View style={[styles.box, isTyping && styles.focused, hasError && styles.wrong, props.style]}>
      <Pressable role="none" accessible={false} tabIndex={-1} style={styles.main} onPress={handlePress}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <View style={[styles.line, isReadOnly && styles.untouchable]}>
          {prefix !== undefined && <Text style={[styles.figure, isReadOnly && styles.grey]}>{prefix}</Text>}
          <FittedInput
            innerRef={input}
            accessibilityLabel={label}
            aria-invalid={hasError}
            value={isTyping ? value : numberWithCommas(value)}
            placeholder={props.placeholder}
            placeholderTextColor={colors.grey7}
            readOnly={isReadOnly}
            keyboardType={props.isSigned ? signedKeyboard : 'decimal-pad'}
            returnKeyType="done"
            autoComplete="off"
            style={[styles.figure, styles.input, isReadOnly && styles.grey]}
            onChangeText={handleChangeText}
            onFocus={handleFocus}
            onBlur={handleBlur}
          />
        </View>
      </Pressable>
      {unit !== undefined && <FieldSwitch text={unit} style={unitStyle} onPress={props.onUnitPress} />}
    </View>
  )
})

const styles = StyleSheet.create({
  box: { ...popupWindow.box, flexDirection: 'row' },
  focused: { borderColor: colors.black },
  wrong: { borderColor: colors.fall0 },
  main: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
  label: { fontSize: 10, lineHeight: 13, color: colors.grey8 },
  line: { flexDirection: 'row', alignItems: 'center' },
  untouchable: { pointerEvents: 'none' },
  figure: { fontSize: 15, fontWeight: '500', fontVariant: ['tabular-nums'] },
  input: { flex: 1, minWidth: 0, height: 20, padding: 0, outlineWidth: 0, outlineStyle: 'solid' },
  grey: { color: colors.grey8 },
  unit: { marginVertical: 8, paddingHorizontal: 12, borderLeftWidth: 1, borderLeftColor: colors.grey4 },
})
