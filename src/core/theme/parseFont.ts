import { Platform, type TextStyle } from 'react-native'

const family = 'IBMPlexSans'
const faces: Record<string, string> = {
  normal: 'Regular',
  bold: 'Bold',
  100: 'Thin',
  200: 'ExtraLight',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  // The typeface has nothing heavier.
  800: 'Bold',
  900: 'Bold',
}

/** The font name for a style; each weight is a separate font. */
export function getGlobalFontFamily(
  weight: TextStyle['fontWeight'] | '' = 'normal',
  style: TextStyle['fontStyle'] = 'normal',
): string {
  const face = faces[weight || 'normal'] ?? 'Regular'
  if (style !== 'italic') return `${family}-${face}`
  return `${family}-${face === 'Regular' ? '' : face}Italic`
}

export type Style = TextStyle | false | null | undefined
type Styles = Style | readonly (Style | readonly Style[])[]

function merged(style: Styles): TextStyle {
  const styles = Array.isArray(style) ? (style as readonly Style[]).flat() : [style]
  const all: TextStyle = Object.assign({}, ...styles)
  // iPhones round the height of a text, and leave out its last line if that no longer fits.
  if (Platform.OS === 'ios' && all.lineHeight && all.height === undefined) all.lineHeight += 0.001
  return all
}

/** Replaces weight and italic with the matching font, unless the style sets its own font family. */
export function parseStyleObjOfGlobalFontFamily(style?: Styles): TextStyle {
  const { fontFamily, fontWeight, fontStyle, ...rest } = merged(style)
  if (fontFamily && fontFamily !== family) return merged(style)
  return { ...rest, fontFamily: getGlobalFontFamily(fontWeight, fontStyle) }
}

export const parseFont = parseStyleObjOfGlobalFontFamily
