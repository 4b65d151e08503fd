import { short, svg } from './line'

function bar(x1: number, y1: number, x2: number, y2: number, weight: number) {
  const radius = weight / 2
  const length = Math.hypot(x2 - x1, y2 - y1)
  const across = ((y1 - y2) / length) * radius
  const down = ((x2 - x1) / length) * radius
  const end = (x: number, y: number, side: number) => `${short(x + side * across)} ${short(y + side * down)}`
  const round = `A${radius} ${radius} 0 0 1 `
  return `M${end(x1, y1, 1)}${round}${end(x1, y1, -1)}L${end(x2, y2, -1)}${round}${end(x2, y2, 1)}z`
}

/**
 * Lines with round ends as filled shapes: screens colour some icons by `fill`, which a stroke doesn't take.
 * A line is the list of its points: x, y, x, y ...
 */
export const bars = (weight: number, ...lines: number[][]) =>
  lines
    .flatMap((points) =>
      points
        .slice(2)
        .flatMap((x, at) => (at % 2 ? [] : bar(points[at]!, points[at + 1]!, x, points[at + 3]!, weight))),
    )
    .join('')

/** A filled shape. Without a colour it takes the caller's. */
export const solid = (width: number, height: number, path: string, color?: string) =>
  svg(width, height, `<path stroke="none"${color ? ` fill="${color}"` : ''} d="${path}"/>`)

export const cross = bars(1.6, [3.6, 3.6, 14.4, 14.4], [14.4, 3.6, 3.6, 14.4])
