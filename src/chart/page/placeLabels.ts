export const labelHeight = 16
const gap = 4

type Label = { y: number; width: number }
type Place = { left: number; y: number }

/**
 * Labels of nearby levels stand side by side. One that would pass the plot's edge goes into the row below, and the last
 * ones have no place when the plot is full.
 */
export function placeLabels(labels: Label[], plot: { width: number; height: number }): (Place | undefined)[] {
  const placed: { y: number; right: number }[] = []
  return labels.map(({ y: level, width }) => {
    // A level outside the plot must not get its label inside.
    for (let y = level; level >= 0 && y <= plot.height; y += labelHeight) {
      const near = placed.filter((label) => Math.abs(label.y - y) < labelHeight)
      const left = Math.max(gap, ...near.map(({ right }) => right)) + gap
      if (left + width > plot.width) continue
      placed.push({ y, right: left + width })
      return { left, y }
    }
    return undefined
  })
}
