import type { EarnOrder } from '@/core/net/api/earnAnswers'

const day = 86400000

/** "12/30": the days left of the term; for an order without an end, the days since its start. */
export function lockDaysText({ period, startTime, endTime }: EarnOrder, now = Date.now()) {
  if (!period || !startTime) return `--/${period || '--'}`
  const time = endTime ? endTime - now : now - startTime
  return `${Math.max(0, Math.ceil(time / day))}/${period}`
}
