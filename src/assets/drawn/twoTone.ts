import { cyan, light } from './colors'
import { gridded, type Shape } from './line'

/** Light lines with a cyan accent: the look of buttons and steps. */
export const twoTone = (shape: Shape, size: number, grid = size) =>
  gridded(shape, size, { color: light, accent: cyan, weight: grid < 30 ? 1.5 : 1.75 }, grid)
