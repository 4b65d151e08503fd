/* The drawings on the banners. Each fills about 160 by 160 around its origin. */

const gradient = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2=".7" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** The gradients that the drawings share. */
export const paints = [
  gradient('gold', '#ffe9a8', '#e39a2d'),
  gradient('bronze', '#d58f2a', '#8a5212'),
  gradient('sky', '#6fe3ff', '#0a7bff'),
  gradient('deep', '#0b74e8', '#0a3591'),
  gradient('mint', '#8bffe0', '#0fb5a0'),
  gradient('violet', '#c9a8ff', '#6a3df0'),
].join('')

/**
 * A four-pointed star whose tips lie one unit from its centre, so size is the distance from centre
 * to tip. With x 56 and size 9 it spans 47 to 65.
 */
const spark = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" fill="#fff" opacity=".85" d="M0-1Q.15-.15 1 0 .15.15 0 1-.15.15-1 0-.15-.15 0-1z"/>`
/**
 * Put first in a motif's list, because SVG paints in document order and the objects must stand on
 * top of it. It covers y from 53 to 71, just around the box and the stacks, which end at 60.
 */
const shadow = '<ellipse cy="62" rx="66" ry="9" fill="#000" opacity=".35"/>'

/**
 * Drawn at radius 20 and then scaled, so a radius of 15 gives a scale of 0.75 and the strokes
 * shrink along with it. The bronze disc sits slightly off centre behind the gold one and shows as
 * the coin's edge. The turn is in degrees, clockwise when positive.
 */
const coin = (x: number, y: number, radius: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${radius / 20})"><circle cx="3" cy="1" r="20" fill="url(#bronze)"/><circle r="20" fill="url(#gold)"/><circle r="15" fill="none" stroke="#b9741c" stroke-width="1.4" opacity=".7"/><path d="M-7-8 0 0l7-8M0 0v9" fill="none" stroke="#9a5c12" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/></g>`

/**
 * Builds from the bottom up, so that each coin covers the top of the one beneath. A count of 3
 * gives base lines at 52, 42 and 32; a count of 8 ends at -18, with its top face centred at -25.
 * The 10 between coins is more than the 7 of a side wall, which leaves a sliver between the curved
 * edges.
 */
const stack = (x: number, count: number) =>
  Array.from({ length: count }, (_, at) => 52 - at * 10)
    .map(
      (y) =>
        `<path d="M${x - 22} ${y - 7}v7a22 8 0 0 0 44 0v-7z" fill="url(#bronze)"/><ellipse cx="${x}" cy="${y - 7}" rx="22" ry="8" fill="url(#gold)"/>`,
    )
    .join('')

/**
 * Here top is the upper edge of the body, and y grows downwards. The wick reaches 10 past both
 * ends and is painted first, so the body hides its middle: top 14 and height 26 give a body from
 * 14 to 40 and a wick from 4 to 50.
 */
const candle = (x: number, top: number, height: number, paint: string) =>
  `<rect x="${x - 1}" y="${top - 10}" width="2" height="${height + 20}" rx="1" fill="#fff" opacity=".5"/><rect x="${x - 8}" y="${top}" width="16" height="${height}" rx="3" fill="url(#${paint})"/>`

/**
 * A disc of radius 30 with a white head and shoulders inside it, centred on x and y. Size is a
 * factor and not a radius: 0.66 makes the disc 19.8 in radius, 1.15 makes it 34.5.
 */
const person = (x: number, y: number, size: number, paint: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><circle r="30" fill="url(#${paint})"/><circle cy="-8" r="9" fill="#fff"/><path d="M-16 17a16 13 0 0 1 32 0 30 30 0 0 1-32 0z" fill="#fff"/></g>`

/**
 * Each list is in painting order, and poster joins it into one string. In the gift, two coins come
 * before the box and can be hidden by it, while the third comes after and lies in front. The url
 * references find their gradients by id, so paints must be in the same SVG.
 */
export const motifs = {
  gift: [
    shadow,
    coin(-26, -38, 15, -20),
    coin(56, 42, 17, 15),
    '<rect x="-42" y="-2" width="80" height="62" rx="6" fill="url(#deep)"/><rect x="-11" y="-2" width="18" height="62" fill="url(#gold)"/><rect x="-42" y="-2" width="80" height="9" fill="#000" opacity=".2"/>',
    '<g transform="rotate(9 40 -4)"><path d="M-2-24c-22 0-28-24-13-25 9 0 13 14 13 25 0-11 4-25 13-25 15 1 9 25-13 25z" fill="none" stroke="url(#gold)" stroke-width="6" stroke-linejoin="round"/><rect x="-48" y="-24" width="92" height="22" rx="5" fill="url(#sky)"/><rect x="-12" y="-24" width="20" height="22" fill="url(#gold)"/></g>',
    coin(-58, 44, 14, -12),
    spark(56, -42, 9),
    spark(-64, -8, 6),
    spark(70, -8, 4),
  ],
  savings: [
    shadow,
    stack(-46, 3),
    stack(46, 8),
    stack(0, 5),
    '<path d="M-66-2Q-20-6 22-50" fill="none" stroke="url(#mint)" stroke-width="6" stroke-linecap="round"/><path d="m33-62-6 27-20-19z" fill="#8bffe0"/>',
    spark(62, -50, 8),
    spark(-50, -36, 6),
  ],
  candles: [
    '<rect x="-72" y="-58" width="144" height="116" rx="12" fill="#fff" fill-opacity=".06" stroke="#fff" stroke-opacity=".18"/><path d="M-72-28H72M-72 2H72M-72 32H72" stroke="#fff" stroke-opacity=".08"/>',
    candle(-50, 14, 26, 'sky'),
    candle(-25, -4, 30, 'sky'),
    candle(0, 0, 18, 'violet'),
    candle(25, -26, 36, 'sky'),
    candle(50, -42, 32, 'mint'),
    coin(62, 48, 17, 12),
    spark(-58, -42, 7),
  ],
  friends: [
    '<ellipse rx="66" ry="48" transform="rotate(-16)" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5" stroke-dasharray="3 6" stroke-linecap="round"/>',
    person(0, 0, 1.15, 'sky'),
    person(-56, 32, 0.66, 'violet'),
    person(56, -32, 0.66, 'mint'),
    coin(42, 36, 17, 12),
    coin(-42, -36, 13, -18),
    spark(4, -58, 7),
    spark(-6, 58, 5),
  ],
}
