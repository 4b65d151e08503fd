import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { getGlobalFontFamily, parseFont } from '@/core/theme/parseFont'

const { plain } = StyleSheet.create({ plain: { color: appTheme.colors.black, fontSize: 14 } })
const faces: Record<string, TextStyle> = {}

/** Weight and slant are part of the face: a browser would add them once more. */
function faceStyle(fontFamily: string) {
  faces[fontFamily] ??= StyleSheet.create({
    face: { fontFamily, fontWeight: 'normal', fontStyle: 'normal' },
  }).face
  return faces[fontFamily]
}

/**
 * The style of a text in the app's typeface. For a browser the given styles are not merged: those of a style sheet then
 * stay CSS classes, which are much quicker to draw than inline styles.
 */
export function textStyle(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const merged = StyleSheet.flatten(style) ?? {}
  if (Platform.OS !== 'web' || merged.fontFamily) return parseFont([plain, merged])
  return [plain, style, faceStyle(getGlobalFontFamily(merged.fontWeight, merged.fontStyle))]
}
