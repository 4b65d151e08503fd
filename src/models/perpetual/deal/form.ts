import { PERPETURL } from '@/core/trading/PERPETURL'
import { merged, type Raw } from '../raw'

const { ORDER_TYPES } = PERPETURL

/** The texts of the form's input fields. */
export const noTexts = {
  price: '',
  amount: '',
  total: '',
  leverage: '',
  appendMargin: '',
  takeProfit: '',
  stopLoss: '',
}
export type Texts = typeof noTexts

/** The texts with the given ones replaced. */
export function withTexts(texts: Texts, changes: Partial<Texts>): Texts {
  const given = Object.entries(changes).filter(([name, text]) => name in noTexts && text !== undefined)
  return merged(texts, Object.fromEntries(given))
}

/** A take-profit or stop-loss that is not set. */
export const noTrigger = (strategyType: number) => ({
  orderId: 0 as Raw,
  strategyType,
  priceType: 0,
  triggerPrice: 0,
})

export const isOpenOrder = (type: number) => type === ORDER_TYPES.LIMIT || type === ORDER_TYPES.MARKET

export const isCloseOrder = (type: number) =>
  type === ORDER_TYPES.LIEMIT_CLOSE || type === ORDER_TYPES.MARKET_CLOSE
