import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { getGlobalFontFamily, parseFont } from '@/core/theme/parseFont'

const { plain } = StyleSheet.create({ plain: { color: appTheme.colors.black, fontSize: 14 } })
const faces: Record<string, TextStyle> = {}

/** The font is already bold or italic. Without the reset, a browser would apply that a second time. */
function faceStyle(fontFamily: string) {
  faces[fontFamily] ??= StyleSheet.create({
    face: { fontFamily, fontWeight: 'normal', fontStyle: 'normal' },
  }).face
  return faces[fontFamily]
}

/**
 * The style of a text in the app's typeface. In a browser the styles are not merged, so that those from a style
 * sheet stay CSS classes, which render much faster than inline styles.
 */
export function textStyle(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const merged = StyleSheet.flatten(style) ?? {}
  if (Platform.OS !== 'web' || merged.fontFamily) return parseFont([plain, merged])
  return [plain, style, faceStyle(getGlobalFontFamily(merged.fontWeight, merged.fontStyle))]
}
