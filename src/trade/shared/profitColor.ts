import { ColorTheme } from '@/components/ColorTheme'
import type { Figure } from '@/core/numbers/math'

/** The user's fall colour for a loss, otherwise the rise colour. */
export const profitColor = (value: Figure) =>
  Number(value) < 0 ? ColorTheme.getTradeSheetDownColor() : ColorTheme.getTradeSheetUpColor()
