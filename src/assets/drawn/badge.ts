import { svg } from './line'

const marks = {
  cross: 'M6 6l6 6M12 6l-6 6',
  hands: 'M9 4.8V9l2.8 1.8',
  tick: 'M5.2 9.4l2.6 2.6 5-5.6',
  exclamation: 'M9 4.9v4.6M9 13h.01',
}

/** A filled disc with a mark on it, on an 18 × 18 grid. Without a disc colour it takes the caller's. */
export function badge(mark: keyof typeof marks, markColor: string, disc = '', size = 18) {
  const fill = disc && ` fill="${disc}"`
  const scale = size === 18 ? '' : ` transform="scale(${size / 18})"`
  return svg(
    size,
    size,
    `<g stroke="none"${scale}><circle cx="9" cy="9" r="9"${fill}/><path d="${marks[mark]}" fill="none" stroke="${markColor}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></g>`,
  )
}
