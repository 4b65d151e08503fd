import type { TextStyle } from 'react-native'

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

/** The face of the app's typeface; each weight is a font of its own. */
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

const merged = (style: Styles): TextStyle =>
  Object.assign({}, ...(Array.isArray(style) ? (style as readonly Style[]).flat() : [style]))

/** Puts the face in place of weight and slant, unless the style names a typeface of its own. */
export function parseStyleObjOfGlobalFontFamily(style?: Styles): TextStyle {
  const { fontFamily, fontWeight, fontStyle, ...rest } = merged(style)
  if (fontFamily && fontFamily !== family) return merged(style)
  return { ...rest, fontFamily: getGlobalFontFamily(fontWeight, fontStyle) }
}

export const parseFont = parseStyleObjOfGlobalFontFamily
