import { svg } from './line'

/** The Yavro mark, 149 × 75.34: a Y whose long bar rises. */
export const brandMark = 'M2 1h34l34.5 33.7-17 17.1zM113 1h34L73 74.3H39z'

/** Ids are shared by all drawings on a web page, so each drawing names its own gradient. */
export const brandGradient = (id: string, width = 149) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="${width}" y2="0"><stop offset="0" stop-color="#00a5ff"/><stop offset="0.3" stop-color="#00cbfd"/><stop offset="1" stop-color="#00f2ed"/></linearGradient>`

export const brandLogo = svg(
  149,
  75.34,
  `<defs>${brandGradient('yavroLogo')}</defs><path fill="url(#yavroLogo)" d="${brandMark}"/>`,
)
