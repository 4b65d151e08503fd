/** A section of a balance card's rings and its line in the legend. */
export type ChartEntry = {
  /** 0 is the outer ring, 1 the inner one; other entries appear only in the legend. */
  layer?: number
  percentage?: number | string
  color?: string
  /** Without one there is no legend. */
  text?: string
  value?: number | string
  subText?: string
  tip?: string
}

/** The sections of a ring; shares of zero or less take no space. */
export const sectionsOf = (entries: ChartEntry[], layer: number) =>
  entries
    .filter((entry) => entry.layer === layer)
    .map(({ percentage, color }) => ({ percentage: Math.max(0, Number(percentage) || 0), color }))
