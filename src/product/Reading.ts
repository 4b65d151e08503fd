import { ColorTheme } from '@/components/ColorTheme'

/** A formatted figure. Without `color` it uses the colour of its text style. */
export type Reading = { text: string; color?: string }

export function trendColor(isUp?: boolean | null) {
  if (isUp === undefined || isUp === null) return undefined
  return isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
}
