import type { PlanOrder } from '@/models/perpetual/deal/account'

/** The price of the take-profit or of the stop-loss among the triggers of a position or an order. */
export const triggerPriceOf = (triggers: readonly PlanOrder[] | undefined, strategy: number) =>
  triggers?.find(({ strategyType }) => Number(strategyType) === strategy)?.triggerPrice
