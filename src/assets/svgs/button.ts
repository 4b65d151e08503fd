import { cyan } from '../drawn/colors'
import { drawing } from '../drawn/Drawing'
import { gridded, type Shape } from '../drawn/line'

/** A button's picture: lines in the caller's colour with a cyan accent, equally large at every width. */
export const button = (shape: Shape, size: number, grid = 22) =>
  drawing(gridded(shape, size, { accent: cyan }, grid))
