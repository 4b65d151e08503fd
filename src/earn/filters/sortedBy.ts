import { AscDesc } from '@/core/lists/AscDesc'
import { numericCheckCompare } from '@/core/numbers/numericCheckCompare'

/** A sorted copy of the rows, or the rows themselves without a key or a direction. A missing value equals any. */
export function sortedBy<Row>(rows: readonly Row[], key: keyof Row | undefined, ascDesc: number) {
  if (key === undefined || ascDesc === AscDesc.DEFAULT) return rows
  const sign = ascDesc === AscDesc.DESC ? -1 : 1
  return [...rows].sort((a, b) => sign * numericCheckCompare(a[key], b[key]))
}
