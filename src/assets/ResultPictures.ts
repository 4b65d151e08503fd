/*
 * Draws a winning and a losing picture from the same cup, which differs in its colours and
 * additions. Each picture is a list of SVG fragments painted in order, so later ones lie on top.
 */
import { blue, cyan, gold, orange, panel } from './drawn/colors'
import { starPath } from './drawn/star'
import { dot, picture, spark } from './pictures/parts'

/**
 * Coordinates are those of the full 155 box. The handles come first so that the bowl covers their
 * inner ends. The foot ends at y 117 + 12 = 129, and the losing cup is tilted about (77, 129), so
 * it leans on its base.
 */
const cup = (bright: string, shade: string, foot: string) =>
  [
    `<path d="M46 34H28v10c0 14 8 22 22 23M109 34h18v10c0 14-8 22-22 23" stroke="${shade}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
    `<path fill="${bright}" d="M47 24h61a3 3 0 0 1 3 3v29c0 20-14 34-33.5 34S44 76 44 56V27a3 3 0 0 1 3-3z"/>`,
    `<path fill="${shade}" d="M96 24h12a3 3 0 0 1 3 3v29c0 20-14 34-33.5 34C90 84 96 72 96 56zM71 89h13v16H71z"/>`,
    `<rect x="54" y="104" width="47" height="13" rx="3" fill="${bright}"/>`,
    `<rect x="46" y="117" width="63" height="12" rx="3" fill="${foot}"/>`,
  ].join('')

/** The outcome of settled bets, 155 × 155. */
export const ResultPictures = {
  victory: picture(
    155,
    155,
    cup(gold, orange, panel),
    `<path fill="#fff" transform="translate(62 38) scale(2.3)" d="${starPath}"/>`,
    spark(20, 90, 5),
    spark(136, 92, 5),
    spark(30, 14, 4, gold),
    dot(128, 16, 3.5, blue),
    dot(16, 122, 3, blue),
    dot(140, 124, 3, gold),
    dot(77, 10, 3, cyan),
  ),
  defeat: picture(
    155,
    155,
    `<g transform="rotate(14 77 129)">${cup('#888', '#5c5c5c', '#434343')}<path d="M74 24l-8 16 12 9-9 15" stroke="#222" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/></g>`,
    dot(22, 100, 3, '#5c5c5c'),
    dot(30, 30, 3.5, '#434343'),
    dot(20, 62, 2.5, '#434343'),
  ),
}
