import { ColorTheme } from '@/components/ColorTheme'
import type { Figure } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'

/** The user's rise or fall colour for a figure's sign. Call it from an observer. */
export function signColor(value: Figure, neutral = appTheme.colors.black) {
  const { rise, fall } = ColorTheme.riseFallTheme
  if (Number(value) > 0) return rise
  return Number(value) < 0 ? fall : neutral
}
