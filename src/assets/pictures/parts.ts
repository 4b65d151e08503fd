/*
 * Makes the fragments of SVG markup from which the larger pictures are composed. `picture` joins
 * them in the order given, so later parts cover earlier ones.
 */
import { brandMark } from '../drawn/brand'
import { blue, cyan, gold, orange } from '../drawn/colors'
import { short, svg } from '../drawn/line'

/** Every part sets its own colours, so that it doesn't inherit the caller's. */
export const picture = (width: number, height: number, ...parts: string[]) =>
  svg(width, height, `<g fill="none" stroke="none">${parts.join('')}</g>`)

type Point = [x: number, y: number]

/** Ids are shared by all drawings on a web page: give each picture its own. */
export const gradient = (id: string, [x1, y1]: Point, [x2, y2]: Point) =>
  `<defs><linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"><stop offset="0" stop-color="${blue}"/><stop offset="1" stop-color="${cyan}"/></linearGradient></defs>`

export const dot = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${short(radius)}" fill="${color}"/>`

/**
 * `reach` is the length of one arm from the centre: with 4, both lines are 8 long, plus their
 * round ends.
 */
export const spark = (x: number, y: number, reach: number, color = cyan) =>
  `<path stroke="${color}" stroke-width="2.2" stroke-linecap="round" d="M${x - reach} ${y}h${2 * reach}M${x} ${y - reach}v${2 * reach}"/>`

export function coin(x: number, y: number, radius: number) {
  const rim = `<circle cx="${x}" cy="${y}" r="${short(radius * 0.76)}" stroke="${orange}" stroke-width="${short(radius * 0.12)}"/>`
  // Centres the brand mark on the coin. At radius 25 the scale is 0.15, so the 149-wide mark
  // becomes 22.35 wide and starts 11.25 left of the centre.
  const place = `translate(${short(x - radius * 0.45)} ${short(y - radius * 0.23)}) scale(${short(radius * 0.006)})`
  return `${dot(x, y, radius, gold)}${rim}<path fill="#b4631a" transform="${place}" d="${brandMark}"/>`
}

/**
 * The figure is 20 units high before scaling, from -9.5 to 10.5, so (x, y) lies near its middle,
 * not at its feet.
 */
export const person = (x: number, y: number, scale: number, color: string) =>
  `<path fill="${color}" transform="translate(${x} ${y}) scale(${scale})" d="M0-9.5a5 5 0 1 0 0 10 5 5 0 0 0 0-10zM-9 10.5a9 8.5 0 0 1 18 0z"/>`
