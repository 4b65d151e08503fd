/*
 * Builds round 12 × 12 icons as SVG texts when the module loads: an arrow or a cup on a coloured
 * disc. Every colour is written into the text.
 */
import { svg } from './drawn/line'

const disc = (color: string, turn = '') =>
  svg(
    12,
    12,
    `<g${turn}><circle cx="6" cy="6" r="6" fill="${color}"/><path fill="none" stroke="#eee" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round" d="M3.9 8.1l4.2-4.2M4.8 3.9h3.3v3.3"/></g>`,
  )
/**
 * The arrow is drawn once, with its tip up right at (8.1, 3.9). A quarter turn clockwise about the
 * centre (6, 6) moves the tip to (8.1, 8.1), down right. The leading space separates the attribute
 * from `<g`.
 */
const quarterTurn = ' transform="rotate(90 6 6)"'
const cup = (color: string) =>
  svg(
    12,
    12,
    `<circle cx="6" cy="6" r="6" fill="${color}"/><path fill="#191919" d="M4 2.7h4v2.5a2 2 0 0 1-1.5 1.93V8.2h1.2v1.1H4.3V8.2h1.2V7.13A2 2 0 0 1 4 5.2z"/><path fill="none" stroke="#191919" stroke-width="0.7" d="M4.2 3.4H2.75v.9a1.3 1.3 0 0 0 1.45 1.3M7.8 3.4h1.45v.9a1.3 1.3 0 0 1-1.45 1.3"/>`,
  )

/** Rise and fall in the colours of every scheme, and the results of bets. */
export const TrendIcons = {
  arrowGreenUp: disc('#47915f'),
  arrowBlueUp: disc('#00649b'),
  arrowRedUp: disc('#8d3134'),
  arrowGreenDown: disc('#47915f', quarterTurn),
  arrowBlueDown: disc('#00649b', quarterTurn),
  arrowRedDown: disc('#8d3134', quarterTurn),
  win: cup('#d67e25'),
  lose: cup('#888'),
}
