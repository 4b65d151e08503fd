import { figure } from '@/core/numbers/figure'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'

/** What a leverage sheet needs to know of a product's range. */
export function leverageLimits(ticket?: Ticket) {
  const { leverMin: min = 0, leverMax: max = 0 } = ticket ?? {}
  return {
    range: { min, max },
    placeholder: `${figure(min)}~${figure(max)}X`,
    checkExceeded: (text: string) => !(Number(text) >= min && Number(text) <= max),
  }
}
