/** A line shape on a 24 × 24 grid. Most come from Lucide, see LICENSES.md. */
export type Shape = {
  /** The bounding box of the line's centre: left, top, width, height. */
  box: [number, number, number, number]
  line: string
  /** The part that two-tone icons draw in their second colour. */
  accent?: string
}

type Look = {
  /** Thickness in design points. */
  weight?: number
  /** Without one the line takes the caller's colour. */
  color?: string
  accent?: string
}

export const short = (value: number) => Number(value.toFixed(3))

/** Browsers clip at whole pixels; visible overflow saves the edge of a picture that lies between them. */
export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" overflow="visible" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`

export function strokes({ line, accent = '' }: Shape, scale: number, left: number, top: number, look: Look) {
  const { weight = 1.5, color, accent: second = color } = look
  const tint = color ? ` stroke="${color}"` : ''
  const place = `translate(${short(left)} ${short(top)}) scale(${short(scale)})`
  const paths =
    accent && second !== color
      ? `<path d="${line}"/><path stroke="${second}" d="${accent}"/>`
      : `<path d="${line + accent}"/>`
  return `<g fill="none"${tint} stroke-width="${short(weight / scale)}" stroke-linecap="round" stroke-linejoin="round" transform="${place}">${paths}</g>`
}

/** Fills a picture of the given size with the shape. */
export function fitted(shape: Shape, width: number, height: number, look: Look = {}) {
  const { weight = 1.5 } = look
  const [x, y, wide, high] = shape.box
  const scale = Math.min((width - weight) / wide, (height - weight) / high)
  const left = width / 2 - (x + wide / 2) * scale
  const top = height / 2 - (y + high / 2) * scale
  return svg(width, height, strokes(shape, scale, left, top, look))
}

/**
 * Keeps the shape's position on the grid, so that round, square and arrow icons look equally large. `grid` is
 * the size of the 24 × 24 grid in design points; the picture may be larger or smaller.
 */
export function gridded(shape: Shape, size: number, look: Look = {}, grid = size) {
  const margin = (size - grid) / 2
  return svg(size, size, strokes(shape, grid / 24, margin, margin, look))
}
