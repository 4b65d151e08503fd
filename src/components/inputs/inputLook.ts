/*
 * Works out the styles of a field's row, text and message from the look props, without any state.
 * The caller's style comes last in each, so it wins over the defaults. The font size is handed
 * back too, since `Input` also sizes its code button by it.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

const { colors, guide } = appTheme

/**
 * `inputLook` doesn't read `containerStyle`, `labelStyle`, `rightIconContainerStyle` or
 * `renderErrorMessage`; `Input` applies these itself.
 */
export type InputLook = {
  inputHeight?: number
  inputFontSize?: number
  /** The colour of the underline, or of the box with `backdrop`. */
  borderBottomColor?: string
  /** A filled box in place of the underline. */
  backdrop?: boolean
  helperMessage?: string
  helperTextColor?: string
  errorMessage?: string
  /** When false, no space is reserved for a message. */
  renderErrorMessage?: boolean
  containerStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  errorStyle?: StyleProp<TextStyle>
  rightIconContainerStyle?: StyleProp<ViewStyle>
}

/** The styles of a field's parts. */
export function inputLook(look: InputLook) {
  const { inputHeight = 37, inputFontSize = guide.fontSize.Regular, backdrop = false } = look
  const lineColor = look.borderBottomColor ?? colors.greyOutline
  // Only a filled box has round corners.
  const isFilled = Boolean(StyleSheet.flatten(look.inputContainerStyle)?.backgroundColor)
  // An error goes before a hint: once there is one, `helperTextColor` is left out and the message
  // keeps its own colour. The extra bottom padding comes with either text.
  const { errorMessage, helperMessage, helperTextColor = colors.black } = look
  return {
    inputFontSize,
    field: [
      styles.field,
      { height: inputHeight, borderRadius: isFilled ? Screen.w(6) : 0 },
      backdrop ? [styles.box, { backgroundColor: lineColor }] : { borderBottomColor: lineColor },
      look.inputContainerStyle,
    ],
    text: StyleSheet.flatten([styles.text, { fontSize: inputFontSize }, look.inputStyle]),
    message: [
      styles.message,
      backdrop && { marginVertical: 0, paddingHorizontal: 10 },
      Boolean(errorMessage || helperMessage) && { paddingBottom: 15 },
      !errorMessage && Boolean(helperMessage) && { color: helperTextColor },
      look.errorStyle,
    ],
  }
}

/**
 * `box` follows `field` and the computed radius in the list, so with `backdrop` it removes the
 * underline and sets the radius to 5, unless `inputContainerStyle` says otherwise.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
  },
  box: { borderBottomWidth: 0, borderRadius: 5, paddingHorizontal: 10 },
  text: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, color: colors.black },
  message: { marginVertical: 5, fontSize: 12, lineHeight: 18, color: colors.fall0 },
})
