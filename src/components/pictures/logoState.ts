import type { CoinLogo as Logo } from '@/account/content/coinLogo'
import { LOGO_TYPES } from '@/account/content/LOGO_TYPES'

const { LODING, SVGCSS, SVG, EXCEPTION } = LOGO_TYPES

/** The height that each renderer drew: 0 before it has run, -1 if it drew nothing. */
export type Measured = { SVGCSS: number; SVG: number }

/** How a fetched logo is drawn: by the renderer that applies style sheets, else by the plain one, else not at all. */
export function logoState(logo: Logo | undefined, measured: Measured) {
  if (!logo?.source || logo.type === LODING) return LODING
  if (logo.type === SVGCSS || logo.type === SVG) return logo.type
  if (measured.SVGCSS !== -1) return SVGCSS
  return measured.SVG === -1 ? EXCEPTION : SVG
}
