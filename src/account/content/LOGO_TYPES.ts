/** How a coin's logo is being drawn. */
export const LOGO_TYPES = Object.freeze({
  NONE: 'NONE',
  STATIC: 'STATIC',
  LODING: 'LODING',
  SVGCSS: 'SVGCSS',
  SVG: 'SVG',
  EXCEPTION: 'EXCEPTION',
})
export type LogoType = keyof typeof LOGO_TYPES
