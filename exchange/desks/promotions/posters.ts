/*
 * Renders a campaign as a self-contained SVG string in one of two shapes. The layout fixes size
 * and positions, the campaign gives colours, drawing and wording, and the language picks one of
 * the three texts. Later elements cover earlier ones: ground, glow, rings, drawing, then text.
 */
import { textIn } from '../textIn'
import type { Campaign } from './campaigns'
import { motifs, paints } from './motifs'

type Point = [x: number, y: number]
type Layout = { size: Point; motif: Point; scale: number; text: Point; anchor: 'start' | 'middle' }

/**
 * Using satisfies checks each entry against Layout yet keeps the literal keys, from which
 * PosterKind is derived. A new shape added here is therefore accepted by isPosterKind and poster
 * at once.
 */
const layouts = {
  banner: { size: [442, 166], motif: [346, 83], scale: 0.98, text: [24, 38], anchor: 'start' },
  popUp: { size: [312, 400], motif: [156, 268], scale: 1.4, text: [156, 50], anchor: 'middle' },
} satisfies Record<string, Layout>

type PosterKind = keyof typeof layouts
/**
 * Narrows an arbitrary string before it indexes layouts. Checking own keys rejects inherited names
 * such as "toString", which the in operator would accept.
 */
export const isPosterKind = (kind: string): kind is PosterKind => Object.hasOwn(layouts, kind)

const typeface = "'Helvetica Neue',Helvetica,Roboto,Arial,'Liberation Sans','Noto Sans CJK SC',sans-serif"

/** A campaign's picture, wide for the banner or upright for the pop-up. */
export function poster(campaign: Campaign, kind: PosterKind, language: string) {
  const { size, motif, scale, text, anchor } = layouts[kind]
  const [width, height] = size
  const [ground, glow, accent] = campaign.colors
  // "Put your idle|coins to work" gives two lines. Without a "|" second is undefined, and the
  // default in line below turns it into an empty text.
  const [first, second] = textIn(language, campaign.headline).split('|')
  const line = (down: number, look: string, words = '') => `<text y="${down}" ${look}>${words}</text>`
  // The radii are in the drawing's units and scale with it. On the banner the largest is about
  // 184, more than the height of 166, so the picture's edge cuts it off.
  const rings = [86, 116, 150, 188].map((radius) => `<circle r="${radius}"/>`).join('')
  // A point placed in a template becomes "346,83", which is valid inside translate. The glow is
  // centred on the same point, so it stays behind the drawing.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs>${paints}<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="${motif[0]}" cy="${motif[1]}" r="${240 * scale}"><stop stop-color="${glow}"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient></defs>
<rect width="${width}" height="${height}" fill="${ground}"/><rect width="${width}" height="${height}" fill="url(#glow)" opacity=".85"/>
<g transform="translate(${motif}) scale(${scale})"><g fill="none" stroke="#fff" stroke-opacity=".06">${rings}</g>${motifs[campaign.motif].join('')}</g>
<g transform="translate(${text})" font-family="${typeface}" text-anchor="${anchor}" fill="#fff">
${line(0, `font-size="11" font-weight="700" letter-spacing="1.6" fill="${accent}"`, textIn(language, campaign.kicker))}
${line(34, 'font-size="24" font-weight="700"', first)}
${line(63, 'font-size="24" font-weight="700"', second)}
${line(96, 'font-size="13" opacity=".72"', textIn(language, campaign.detail))}
</g></svg>`
}
