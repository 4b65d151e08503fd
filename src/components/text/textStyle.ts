import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { getGlobalFontFamily, parseFont } from '@/core/theme/parseFont'

const { plain } = StyleSheet.create({ plain: { color: appTheme.colors.black, fontSize: 14 } })
const faces: Record<string, TextStyle> = {}

/**
 * A browser draws Chinese in a font of its own, which has to be told the weight. The app's font files are bold
 * already; the page's `font-synthesis` keeps the browser from making them bold a second time.
 */
function faceStyle({ fontWeight = 'normal', fontStyle }: TextStyle) {
  const fontFamily = getGlobalFontFamily(fontWeight, fontStyle)
  const key = `${fontFamily} ${fontWeight}`
  faces[key] ??= StyleSheet.create({ face: { fontFamily, fontWeight, fontStyle: 'normal' } }).face
  return faces[key]
}

/**
 * The style of a text in the app's typeface. In a browser the styles are not merged, so that those from a style
 * sheet stay CSS classes, which render much faster than inline styles.
 */
export function textStyle(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const merged = StyleSheet.flatten(style) ?? {}
  if (Platform.OS !== 'web' || merged.fontFamily) return parseFont([plain, merged])
  return [plain, style, faceStyle(merged)]
}
