/*
 * Builds the ready drawings for components that name an icon by a style and name string. Solid
 * outlines pass through `filled` and line shapes through one of three weights of `line`; neither
 * sets a colour, so the caller's applies. The SVG texts are composed when the module loads, but
 * each is parsed only at its first render.
 */
import { drawing } from './Drawing'
import { gridded, type Shape, svg } from './line'
import { marks } from './marks'
import { star } from './star'
import { things } from './things'

/**
 * A closed outline, not a stroke, which is appended to the path of a disc or a square. It starts
 * with an absolute `M`, so it can follow any closed path.
 */
const tick =
  'M8.278 11.722l2.364 2.364 5.026-5.806a1.1 1.1 0 0 1 1.664 1.44l-5.8 6.7a1.1 1.1 0 0 1-1.61.058l-3.2-3.2a1.1 1.1 0 0 1 1.556-1.556z'
/**
 * With `evenodd` an area inside two outlines stays empty, so the tick is a hole that shows the
 * background. `stroke="none"` is needed because `Picture` passes the caller's colour as stroke
 * too, which would thicken the shape.
 */
const filled = (path: string) => drawing(svg(24, 24, `<path stroke="none" fill-rule="evenodd" d="${path}"/>`))
/**
 * Two half circles, because an arc can't end at the point where it starts.
 */
const tickedDisc = filled(`M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22z${tick}`)
const tickedSquare = filled(`M5 2h14a3 3 0 0 1 3 3v14a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3z${tick}`)

/**
 * The size equals the 24-unit grid, so `gridded` scales by 1 without a margin and the weight is
 * the stroke width as it stands.
 */
const line = (weight: number) => (shape: Shape) => drawing(gridded(shape, 24, { weight }))
const light = line(1.75)
const regular = line(2)
/**
 * Solid arrows and chevrons are heavy lines, not filled outlines, so they show the caller's colour
 * through their stroke.
 */
const bold = line(2.75)

/** The icons that components ask for by style and name. */
export const glyphs = {
  'fa-solid fa-star': drawing(star),
  'fa-solid fa-caret-down': filled(
    'M5.56 9.95A1.2 1.2 0 0 1 6.497 8h11.006a1.2 1.2 0 0 1 .937 1.95l-5.503 6.879a1.2 1.2 0 0 1-1.874 0z',
  ),
  'fa-solid fa-repeat': bold(marks.repeat),
  'fa-solid fa-up': filled(
    'M11.257 2.826a1 1 0 0 1 1.486 0l6.755 7.505A1 1 0 0 1 18.755 12H16v9a1 1 0 0 1-1 1H9a1 1 0 0 1-1-1v-9H5.245a1 1 0 0 1-.743-1.669z',
  ),
  'fa-solid fa-down': filled(
    'M12.743 21.174a1 1 0 0 1-1.486 0l-6.755-7.505A1 1 0 0 1 5.245 12H8V3a1 1 0 0 1 1-1h6a1 1 0 0 1 1 1v9h2.755a1 1 0 0 1 .743 1.669z',
  ),
  'fa-solid fa-square-check': tickedSquare,
  'fa-solid fa-arrow-right': bold(marks.arrowRight),
  'fa-solid fa-arrow-up': bold(marks.arrowUp),
  'fa-solid fa-arrow-down': bold(marks.arrowDown),
  'fa-solid fa-chevron-right': bold(marks.chevronRight),
  'fa-solid fa-chevron-left': bold(marks.chevronLeft),
  'fa-solid fa-circle-check': tickedDisc,
  'fa-regular fa-chart-column': regular(marks.chart),
  'fa-regular fa-gear': regular(things.gear),
  'fa-regular fa-circle-plus': regular(marks.plusCircle),
  'fa-regular fa-xmark': regular(marks.cross),
  'fa-regular fa-minus': regular(marks.minus),
  'fa-regular fa-plus': regular(marks.plus),
  'fa-regular fa-arrow-up-arrow-down': regular(marks.swapVertical),
  'fa-regular fa-expand': regular(marks.expand),
  'fa-regular fa-magnifying-glass': regular(marks.search),
  'fa-regular fa-circle-xmark': regular(marks.crossCircle),
  'fa-regular fa-arrow-right': regular(marks.arrowRight),
  'fa-light fa-star': light(things.star),
  'fa-light fa-circle-info': light(marks.info),
  'fa-light fa-bell': light(things.bell),
  'fa-light fa-trash-can': light(things.trash),
  'fa-light fa-triangle-exclamation': light(marks.warning),
  'fa-light fa-pen-line': light(things.pen),
  'fa-light fa-key': light(things.key),
  'fa-light fa-circle-check': light(marks.checkCircle),
  'fa-light fa-xmark': light(marks.cross),
  'fa-light fa-equals': light(marks.equals),
  'fa-light fa-file': light(marks.file),
  'fa-light fa-share-nodes': light(marks.share),
  'fa-light fa-filter': light(marks.filter),
  'fa-light fa-copy': light(marks.copy),
  'fa-light fa-calendar-days': light(marks.calendar),
  'fa-light fa-chart-column': light(marks.chart),
  'fa-light fa-square': light(marks.square),
  'fa-sharp fa-solid fa-square-check': tickedSquare,
  'fa-sharp fa-light fa-square': light(marks.square),
}
