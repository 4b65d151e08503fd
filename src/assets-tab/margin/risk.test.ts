/*
 * Checks how a margin ratio becomes a risk level and a pin angle, and how positions add up to a
 * profit and its ratio.
 */
import { marginRatioToRiskGaugePinStyleTransformList, marginRatioToRiskType, RiskType } from './risk'
import {
  postionListToRiseFallUnrealizedProfitAndLoss,
  postionListToRiseFallUnrealizedProfitAndLossRatio,
} from './unrealized'

// The angles follow 132 - 1.8 × ratio, with the ratio held between 0 and 100: 50 gives 42, 150
// counts as 100 and gives -48, and -5 counts as 0.
it.each([
  [150, RiskType.LOW, '-48.00deg'],
  [66.67, RiskType.LOW, '11.99deg'],
  [200 / 3, RiskType.MODERATE, '12.00deg'],
  [50, RiskType.MODERATE, '42.00deg'],
  [100 / 3, RiskType.HIGH, '72.00deg'],
  [-5, RiskType.HIGH, '132.00deg'],
  [undefined, RiskType.DEFAULT, '48.00deg'],
])('a ratio of %p is risk %p, with the pin at %s', (ratio, level, rotate) => {
  expect(marginRatioToRiskType(ratio)).toBe(level)
  expect(marginRatioToRiskGaugePinStyleTransformList(ratio)).toEqual([{ rotate }])
})

// Two incomes of -10 and -2.345 on a margin of 100 are cut to 12.34, not rounded to 12.35. In
// floating point 0.7 + 0.1 falls just under 0.8, yet must read 0.80. One NaN makes the whole sum
// read like an empty list.
it.each([
  [[], '0.00', '--'],
  [[-10, -2.345], '-$12.34', '12.34%'],
  [[0.7, 0.1], '+$0.80', '0.80%'],
  [[0.001], '+$0.00', '0.00%'],
  [[5, Number.NaN], '0.00', '--'],
])('incomes of %j on a margin of 50 each read %s and %s', (incomes, profit, ratio) => {
  const positions = incomes.map((income) => ({ income, margin: 50 }))
  expect(postionListToRiseFallUnrealizedProfitAndLoss(positions).text).toBe(profit)
  expect(postionListToRiseFallUnrealizedProfitAndLossRatio(positions).text).toBe(ratio)
})
