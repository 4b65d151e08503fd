import type { EarnOrder } from '@/core/net/api/earnAnswers'

/** A running flexible order, bought on 10 March 2025. */
export const earnOrder = (fields: Partial<EarnOrder> = {}): EarnOrder => ({
  id: 1,
  productId: 1,
  currency: 'USDT',
  type: 0,
  apr: 0.05,
  period: 0,
  purchasedAmount: 100,
  historyInterest: 1,
  purchasedTime: new Date(2025, 2, 10, 12).getTime(),
  ...fields,
})
