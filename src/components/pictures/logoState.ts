import type { CoinLogo as Logo } from '@/account/content/coinLogo'
import { LOGO_TYPES } from '@/account/content/LOGO_TYPES'

const { LODING, SVGCSS, SVG, EXCEPTION } = LOGO_TYPES

/** What the two renderers drew: a height, 0 while they haven't, -1 for nothing. */
export type Measured = { SVGCSS: number; SVG: number }

/** How a fetched logo is drawn: by the renderer that applies style sheets, else by the plain one, else not at all. */
export function logoState(logo: Logo | undefined, measured: Measured) {
  if (!logo?.source || logo.type === LODING) return LODING
  if (logo.type === SVGCSS || logo.type === SVG) return logo.type
  if (measured.SVGCSS !== -1) return SVGCSS
  return measured.SVG === -1 ? EXCEPTION : SVG
}
