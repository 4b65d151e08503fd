/*
 * Builds the icon table when the module loads. Most entries size a shared drawing; the arrows, the
 * headset and the candle strips are composed from parameters, so opposite variants share one
 * drawing.
 */
import { candleStrip } from './drawn/candleStrip'
import { grey } from './drawn/colors'
import { fitted, strokes, svg } from './drawn/line'
import { marks } from './drawn/marks'
import { bars, solid } from './drawn/solid'
import { things } from './drawn/things'

const arrow = (tip: number, end: number) => {
  // The head's ends lie 4 units from the tip, towards the other end: arrow(0.9, 9.1) puts them at
  // 4.9 and points up, arrow(9.1, 0.9) at 5.1 and points down.
  const head = tip < end ? tip + 4 : tip - 4
  return solid(9.744, 10, bars(1.5, [4.872, end, 4.872, tip], [0.9, head, 4.872, tip, 8.844, head]), '#fff')
}

/**
 * Relative path commands without a start, so each use needs an M before it.
 */
const cup = 'h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2h-1a2 2 0 0 1-2-2z'
/**
 * The cups and the outline must keep the same scale and offset, or they drift apart. The outline
 * comes last and lies over the cups.
 */
const headset = [
  '<defs><linearGradient id="headsetCups" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#222" stop-opacity="0"/><stop offset="1" stop-color="#4d4d4d"/></linearGradient></defs>',
  `<path fill="url(#headsetCups)" transform="translate(-1.04 -1.18) scale(1.066)" d="M3 11${cup}M16 11${cup}"/>`,
  strokes(things.headset, 1.066, -1.04, -1.18, { color: grey, weight: 1.9 }),
].join('')

/** The settings popover and the rows of the colour schemes. */
export const SettingIcons = {
  language: fitted(things.languages, 19.5, 19.5, { color: grey }),
  utc: fitted(marks.clock, 19.5, 19.682, { color: grey }),
  currency: fitted(marks.coin, 19.5, 19.5, { color: grey }),
  support: svg(23.5, 23.226, headset),
  colorPanel: fitted(things.palette, 19.5, 19.5, { color: grey }),
  arrowUp: arrow(0.9, 9.1),
  arrowDown: arrow(9.1, 0.9),
  greenUp: candleStrip('#5f9c8c', '#ce5858'),
  redUp: candleStrip('#ce5858', '#5f9c8c'),
  blueUp: candleStrip('#4a8fc0', '#ce5858'),
  blueDown: candleStrip('#ce5858', '#4a8fc0'),
}
