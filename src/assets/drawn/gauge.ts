import { short, svg } from './line'

const middle = 30.5
const radius = 25

function point(degrees: number) {
  const angle = (degrees * Math.PI) / 180
  return `${short(middle + radius * Math.cos(angle))} ${short(middle + radius * Math.sin(angle))}`
}

const sector = (from: number, to: number, color: string) =>
  `<path stroke="${color}" d="M${point(from)}A${radius} ${radius} 0 0 1 ${point(to)}"/>`

/** Low risk on the left, high risk on the right; the needle turns about the middle. */
export const gauge = svg(
  61,
  61,
  `<g fill="none" stroke-width="6">${sector(4, 176, '#292929')}${sector(180, 238, '#2ca170')}${sector(242, 298, '#f8b30f')}${sector(302, 360, '#d11d36')}</g>`,
)

/** Turns about its own middle and points 42° to the left: the turn for a ratio of 50 % sets it upright. */
export const needle = svg(16, 14, '<path stroke="none" fill="#eee" d="M2.2.56l7.1 5.26a2 2 0 1 1-2.6 2.4z"/>')
