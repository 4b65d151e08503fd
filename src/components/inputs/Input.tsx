/*
 * Builds a labelled field from `TextInput`, a control at its right and a message below.
 * `inputLook` turns the look props into styles, and `type` can bring a control of its own: an eye
 * or a code button. The text belongs to the parent; the component remembers just whether a
 * password is visible. Callers reach the field through `innerRef`, which receives a small handle.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import type { StyleProp, TextInputProps, TextStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Text } from '../text/Text'
import { EyeIcon } from './EyeIcon'
import { GetCodeBtn, type GetCodeProps } from './GetCodeBtn'
import { type InputLook, inputLook } from './inputLook'
import { ownSecret } from './ownSecret'
import { type Field, TextInput } from './TextInput'

/** The field's imperative methods; `input` is the native field. */
export type InputHandle = {
  input: Field | null
  focus(): void
  blur(): void
  clear(): void
  isFocused(): boolean
}

type Props = InputLook &
  Omit<TextInputProps, 'value' | 'style' | 'allowFontScaling'> & {
    /** "password" hides the text; "code" adds a button that requests a code. */
    type?: string
    /** Zero is an empty field; a text is shown as it is. */
    value?: string | number | null
    label?: string
    rightIcon?: ReactNode
    onGetCode?: () => Promise<boolean>
    yellowBtn?: boolean
    codeProps?: GetCodeProps
    /** Puts the caret at the end when the field takes the focus. */
    onFocusfixToEnd?: boolean
    innerRef?: Ref<InputHandle>
    autofocus?: boolean
    disabled?: boolean
    style?: StyleProp<TextStyle>
  }

/** Stops keyboards and browsers from filling in, correcting or spell-checking a password, even while it is visible. */
const asTyped = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: ownSecret,
} as const

/** A browser places its own caret right after the focus. */
function moveCaretToEnd(field: Field | null, length: number) {
  // The timeout lets the browser place its caret first, so that this selection is the one that
  // stays.
  setTimeout(() => {
    // On the web the ref holds a DOM element, which has `setSelectionRange`; the native field has
    // `setSelection`.
    if (field && 'setSelectionRange' in field)
      (field as unknown as HTMLInputElement).setSelectionRange(length, length)
    else field?.setSelection(length, length)
  })
}

/** The one-line text field of the forms. */
export function Input(props: Props) {
  // `rest` still contains props such as `onFocus`, `editable` and `style`. It is spread before the
  // props worked out here, so those win, but after the label, the colour and the `asTyped`
  // defaults, which a caller can therefore replace.
  const { type, value, label, rightIcon, codeProps, errorMessage, helperMessage, innerRef, ...rest } = props
  const [isShown, setIsShown] = useState(false)
  const field = useRef<Field>(null)
  const look = inputLook(props)
  // Undefined stays undefined, which leaves the field uncontrolled. The number 0 and null become
  // an empty text, while the text '0' is truthy and stays.
  const text = value === undefined ? undefined : String(value || '')

  useImperativeHandle(innerRef, () => ({
    // A getter, so that each access reads the field as it is then and not as it was when the
    // handle was made.
    get input() {
      return field.current
    },
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clear: () => field.current?.clear(),
    isFocused: () => field.current?.isFocused() ?? false,
  }))

  // Functions, so that only the control in use is built. `codeProps` comes after the 60 seconds
  // and can replace them.
  const ownControls: Record<string, () => ReactNode> = {
    password: () => <EyeIcon isShown={isShown} onPress={() => setIsShown(!isShown)} />,
    code: () => (
      <GetCodeBtn
        seconds={60}
        {...codeProps}
        yellowBtn={props.yellowBtn}
        inputFontSize={look.inputFontSize}
        onPress={props.onGetCode}
      />
    ),
  }
  // The caller's icon goes first. Null or undefined lets the type's own control in, while false
  // leaves the place empty.
  const control = rightIcon ?? ownControls[type ?? '']?.()
  // An empty error text is passed over, so the hint shows again.
  const message = errorMessage || helperMessage

  return (
    <View style={[styles.box, props.containerStyle]}>
      {label && <Text style={[styles.label, props.labelStyle]}>{label}</Text>}
      <View style={look.field}>
        <TextInput
          accessibilityLabel={label ?? props.placeholder}
          placeholderTextColor={appTheme.colors.grey7}
          returnKeyType="done"
          {...(type === 'password' && asTyped)}
          {...rest}
          innerRef={field}
          value={text}
          autoFocus={props.autofocus ?? props.autoFocus}
          editable={!props.disabled && props.editable !== false}
          secureTextEntry={type === 'password' ? !isShown : props.secureTextEntry}
          style={[look.text, props.disabled && { opacity: 0.5 }, props.style]}
          onFocus={(event) => {
            if (props.onFocusfixToEnd) moveCaretToEnd(field.current, text?.length ?? 0)
            props.onFocus?.(event)
          }}
        />
        {control && <View style={props.rightIconContainerStyle}>{control}</View>}
      </View>
      {(message || props.renderErrorMessage !== false) && (
        <Text role={errorMessage ? 'alert' : undefined} style={look.message}>
          {message}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: 0 },
  label: { fontSize: 16, fontWeight: 'bold', color: appTheme.colors.grey5 },
})
