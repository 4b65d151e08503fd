/*
 * Sums a list of positions and turns the sums into two texts for display, one in dollars and one
 * as a percentage of the margin. Both exported functions get their sums from the same helper, then
 * let the formatter supply the rise and fall flags and an unsigned amount.
 */
import {
  defaultRiseFallCommasRoundText,
  getRiseFallCommasRoundText,
  type RiseFall,
} from '@/core/numbers/format'
import { math } from '@/core/numbers/math'

type Position = { income: number; margin: number }
type RiseFallText = RiseFall & { text: string }

export const noRiseFall: RiseFallText = { ...defaultRiseFallCommasRoundText, text: '--' }

/** One position without its figures would make both sums wrong, so they are then 0. */
function postionListToPositionIncomeAndMargin(positions: Position[]) {
  const isComplete = positions.every(
    ({ income, margin }) => Number.isFinite(income) && Number.isFinite(margin),
  )
  // The leading 0 gives the sum an argument even when the list is empty or incomplete.
  const sum = (name: keyof Position) =>
    math.sum(0, ...(isComplete ? positions : []).map((position) => position[name]))
  return { positionIncome: sum('income'), positionMargin: sum('margin') }
}

export function postionListToRiseFallUnrealizedProfitAndLoss(positions: Position[] = []): RiseFallText {
  const { positionIncome } = postionListToPositionIncomeAndMargin(positions)
  const income = getRiseFallCommasRoundText(positionIncome.toNumber(), '0', 2)
  const sign = (income.isRise && '+$') || (income.isFall && '-$') || ''
  return { ...income, text: sign + income.absValueText }
}

/** The text has no sign: an arrow and the colour show it. */
export function postionListToRiseFallUnrealizedProfitAndLossRatio(positions: Position[] = []): RiseFallText {
  const { positionIncome, positionMargin } = postionListToPositionIncomeAndMargin(positions)
  // Dividing by a margin of 0 gives no usable ratio.
  if (positionMargin.isZero()) return noRiseFall
  // An income of 5 on a margin of 200 gives 5 * 100 / 200 = 2.5 percent.
  const ratio = getRiseFallCommasRoundText(positionIncome.times(100).div(positionMargin).toNumber(), '0', 2)
  return { ...ratio, text: `${ratio.absValueText}%` }
}
