import { figure } from '@/core/numbers/figure'
import type { Modal as Ticket } from '@/models/margin/ticket/Modal'

/** The leverage range of an order or a position, as the leverage sheet needs it. */
export function leverageLimits(limits?: Pick<Ticket, 'leverMin' | 'leverMax'>) {
  const { leverMin: min = 0, leverMax: max = 0 } = limits ?? {}
  return {
    range: { min, max },
    placeholder: `${figure(min)}~${figure(max)}X`,
    checkExceeded: (text: string) => !(Number(text) >= min && Number(text) <= max),
  }
}
