import type { ReactElement } from 'react'
import type { ColorValue } from 'react-native'
import { parse, SvgAst } from 'react-native-svg'

type Look = { width: number; height: number; fill?: ColorValue; stroke?: ColorValue }

/** A prebuilt vector drawing. The kit's `Svg` gives it its size and colours. */
export type Drawing = (look: Look) => ReactElement

const parsed = new Map<string, ReturnType<typeof parse>>()

function Picture({ xml, width, height, fill, stroke }: Look & { xml: string }) {
  if (!parsed.has(xml)) parsed.set(xml, parse(xml))
  // Some screens colour line icons by `fill`: a line takes whichever colour it's given.
  const colors = { fill: fill ?? stroke ?? 'black', stroke: stroke ?? fill ?? 'black' }
  return <SvgAst ast={parsed.get(xml) ?? null} override={{ width, height, ...colors }} />
}

export const drawing =
  (xml: string): Drawing =>
  (look) => <Picture xml={xml} {...look} />
