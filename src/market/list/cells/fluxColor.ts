import { ColorTheme } from '@/components/ColorTheme'
import { appTheme } from '@/core/theme/appTheme'
import type { MarketRow } from '@/market/rows/MarketRow'

/** The colour of a price by its last move. */
export function fluxColor({ flux }: MarketRow) {
  if (flux === null) return appTheme.colors.black
  return flux ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
}
