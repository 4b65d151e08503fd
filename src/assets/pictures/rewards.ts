/*
 * Composes the pictures for rewards from the shared parts and a few local ones when the module
 * loads. In each picture the order of the parts is the order of the layers, and the gradient's id
 * must match the `url(#...)` that uses it.
 */
import { blue, cyan, faint, gold, light, orange, panel } from '../drawn/colors'
import { coin, dot, gradient, picture, spark } from './parts'

/**
 * Y grows downwards, so `top` must be less than `bottom`, or the body would get a negative height.
 * For 126 and 151 the body is 25 high and the wick runs from 116 to 160.
 */
const candle = (x: number, top: number, bottom: number, color: string) =>
  `<path d="M${x} ${top - 10}V${bottom + 9}" stroke="${color}" stroke-width="2.5" stroke-linecap="round"/><rect x="${x - 7}" y="${top}" width="14" height="${bottom - top}" rx="2.5" fill="${color}"/>`

const outline = `stroke="${light}" stroke-width="3" stroke-linejoin="round"`
/**
 * Drawn upright around its own origin with the nose at -54; the banner moves it and turns it 45°
 * to the right. The flames come first, so that the hull covers their upper ends. The hull needs a
 * picture that defines the gradient `rocket`.
 */
const rocket = [
  `<path fill="${gold}" d="M-10 34c-2 10 2 20 10 30 8-10 12-20 10-30z"/>`,
  `<path fill="${orange}" d="M-5 34c-1 6 1 12 5 18 4-6 6-12 5-18z"/>`,
  `<path fill="#00649b" ${outline} d="M-18 8l-14 16v14l16-6zM18 8l14 16v14l-16-6z"/>`,
  `<path fill="url(#rocket)" ${outline} d="M0-54c16 14 22 34 18 62-1 10-3 18-5 26h-26c-2-8-4-16-5-26-4-28 2-48 18-62z"/>`,
  `<circle cy="-10" r="9" fill="#12303f" stroke="${light}" stroke-width="3"/>`,
].join('')

export const rewardBanner = picture(
  250,
  182.5,
  gradient('rocket', [0, 34], [0, -54]),
  `<path d="M18 166h214" stroke="${faint}" stroke-width="2.5" stroke-linecap="round"/>`,
  candle(40, 126, 151, faint),
  candle(68, 112, 140, '#00649b'),
  candle(96, 118, 146, faint),
  candle(124, 96, 130, '#00649b'),
  `<path d="M30 148c40-2 74-22 104-56" stroke="${cyan}" stroke-width="2.5" stroke-linecap="round" stroke-dasharray="1 8"/>`,
  `<g transform="translate(176 62) rotate(45)">${rocket}</g>`,
  coin(212, 138, 19),
  coin(180, 150, 13),
  spark(98, 40, 5),
  spark(232, 70, 4, gold),
  dot(130, 24, 3, blue),
  dot(60, 76, 3, cyan),
)

/**
 * A relative path, so it needs an absolute move before it. It starts 4 left of that point and ends
 * 5.5 - 1 = 4.5 right of it.
 */
const ticked = 'm-4 0l3 3 5.5-6'
/**
 * Twelve places in rows of four. Day 5 falls in column 1 of row 1: x = 63.3, y = 101.
 */
const days = Array.from({ length: 12 }, (_, day) => ({
  x: 38 + (day % 4) * 25.3,
  y: 80 + Math.floor(day / 4) * 21,
}))

/**
 * The calendar's outline follows the coloured header, which would otherwise cover its inner half.
 * The first six days are ticks in a single path, the other six are dots.
 */
export const checkIn = picture(
  158,
  173,
  gradient('checkIn', [20, 70], [132, 34]),
  `<rect x="20" y="34" width="112" height="108" rx="10" fill="${panel}"/>`,
  '<path fill="url(#checkIn)" d="M30 34h92a10 10 0 0 1 10 10v18H20V44a10 10 0 0 1 10-10z"/>',
  `<rect x="20" y="34" width="112" height="108" rx="10" stroke="${light}" stroke-width="3"/>`,
  `<path d="M48 24v18M104 24v18" stroke="${light}" stroke-width="4" stroke-linecap="round"/>`,
  `<path stroke="${cyan}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" d="${days
    .slice(0, 6)
    .map(({ x, y }) => `M${x} ${y}${ticked}`)
    .join('')}"/>`,
  ...days.slice(6).map(({ x, y }) => dot(x, y, 2.5, '#5d7f90')),
  coin(118, 134, 25),
  spark(146, 84, 4.5),
  spark(24, 158, 4, gold),
  dot(74, 160, 3, blue),
  dot(144, 18, 3, cyan),
)

const plate = `fill="${panel}" stroke="${light}" stroke-width="2"`

/**
 * The ribbon stops 1 short of each plate's edge, half the outline's width: the lid spans 25 to 35,
 * its ribbon 26 to 34.
 */
export const bonusGift = picture(
  67,
  67,
  gradient('bonusGift', [14, 60], [53, 30]),
  coin(33.5, 12, 10),
  `<rect x="11" y="34" width="45" height="28" rx="3.5" ${plate}/>`,
  `<rect x="7" y="25" width="53" height="10" rx="3" ${plate}/>`,
  '<path fill="url(#bonusGift)" d="M28 26h11v8H28zM28 36h11v25H28z"/>',
  spark(10, 14, 3),
  spark(57, 13, 3, gold),
)
