import { AscDesc } from '@/core/lists/AscDesc'
import { numericCheckCompare } from '@/core/numbers/numericCheckCompare'

/**
 * A sorted copy of the rows; the rows themselves without a key or direction. Missing values compare as equal.
 */
export function sortedBy<Row>(rows: readonly Row[], key: keyof Row | undefined, ascDesc: number) {
  if (key === undefined || ascDesc === AscDesc.DEFAULT) return rows
  const sign = ascDesc === AscDesc.DESC ? -1 : 1
  return [...rows].sort((a, b) => sign * numericCheckCompare(a[key], b[key]))
}
