/*
 * Words the margin mode of an order for display, with its leverage if there is one.
 */
import type { TFunction } from 'i18next'
import { figure } from '@/core/numbers/figure'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Raw } from '@/models/perpetual/raw'

const { CROSS, ISOLATE } = PERPETURL.MARGIN_TYPES

/** "Cross" or "Isolated", and with a leverage "Cross 20X". */
export function marginTerms(t: TFunction, marginType: Raw, leverage?: Raw): string {
  // Text and number count alike here. An unknown type gives "--" even when a leverage is passed.
  const type = Number(marginType)
  if (type !== CROSS && type !== ISOLATE) return '--'
  const name = t(`tradeSheet.perpetual.marginType${type}`)
  return leverage === undefined ? name : `${name} ${figure(leverage, { digits: 0, missing: 0 })}X`
}
