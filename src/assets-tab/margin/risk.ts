import type { Figure } from '@/core/numbers/math'
import { canConvertToNumber } from '@/core/numbers/numericCheckCompare'

export const RiskType = { DEFAULT: 0, LOW: 1, MODERATE: 2, HIGH: 3 } as const
type RiskLevel = (typeof RiskType)[keyof typeof RiskType]

/** The ratio is in percent; a higher one is safer. */
export function marginRatioToRiskType(ratio: Figure): RiskLevel {
  if (!canConvertToNumber(ratio)) return RiskType.DEFAULT
  if (Number(ratio) > 200 / 3) return RiskType.LOW
  return Number(ratio) > 100 / 3 ? RiskType.MODERATE : RiskType.HIGH
}

const getRiskGaugePinStyleTransformRotateList = (angle = 48) => [{ rotate: `${angle.toFixed(2)}deg` }]

/** The pin sweeps half a circle, from 132 degrees at a ratio of 0 to -48 at 100. */
export function marginRatioToRiskGaugePinStyleTransformList(ratio: Figure) {
  if (!canConvertToNumber(ratio)) return getRiskGaugePinStyleTransformRotateList()
  const shown = Math.min(100, Math.max(0, Number(ratio)))
  return getRiskGaugePinStyleTransformRotateList(((100 - shown) * 9) / 5 - 48)
}
