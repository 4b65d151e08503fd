import { brandGradient, brandMark } from '../drawn/brand'
import { type Drawing, drawing } from '../drawn/Drawing'
import { svg } from '../drawn/line'
import { coins } from './coins'

const yavro = drawing(
  svg(
    32,
    32,
    `<defs>${brandGradient('yavroCoin')}</defs><g stroke="none"><circle cx="16" cy="16" r="16" fill="#1b3140"/><path fill="url(#yavroCoin)" transform="translate(5.2 10.54) scale(0.145)" d="${brandMark}"/></g>`,
  ),
)

/** Coin logos by lower-case coin code. Use `yavro` for a code that is missing. */
export const commodity: { yavro: Drawing } & Record<string, Drawing> = {
  ...coins,
  dog: coins.doge, // the code of DOGE on this exchange's spot market
  yavro,
}
