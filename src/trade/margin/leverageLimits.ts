import { figure } from '@/core/numbers/figure'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'

/** A product's leverage range, as the leverage sheet needs it. */
export function leverageLimits(ticket?: Ticket) {
  const { leverMin: min = 0, leverMax: max = 0 } = ticket ?? {}
  return {
    range: { min, max },
    placeholder: `${figure(min)}~${figure(max)}X`,
    checkExceeded: (text: string) => !(Number(text) >= min && Number(text) <= max),
  }
}
