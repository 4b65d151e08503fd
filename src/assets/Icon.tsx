import type { ColorValue } from 'react-native'
import { glyphs } from './drawn/glyphs'

export type IconName = keyof typeof glyphs

export const iconNames = Object.keys(glyphs) as IconName[]

/** An icon by style and name, such as "fa-light fa-bell". */
export function Icon({ name, size = 16, color }: { name: IconName; size?: number; color?: ColorValue }) {
  const Glyph = glyphs[name]
  return <Glyph width={size} height={size} fill={color} />
}
