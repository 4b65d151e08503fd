type Id = number | string
/** Figures go as decimal texts where the server wants every digit. */
type Decimal = string

/** A take-profit or stop-loss. `side` is the one that closes the position. */
type Trigger = {
  symbol: string
  side: number
  type: number
  priceType: number
  strategyType: number
  price: Decimal
  triggerPrice: Decimal
}
/** A trigger attached to a new order, a trigger of an open position, and a change to a trigger. */
export type AttachedTrigger = Trigger & { source: number; opType: number }
export type PositionTrigger = Trigger & { positionId: Id }
export type TriggerChange = PositionTrigger & { orderId: Id; id: Id }

/** `orderQty` counts contracts; only a limit order has a `price`. */
type Ticket = { brand: string; symbol: string; orderQty: Decimal; price?: number; side: number; type: number }
export type NewOrder = Ticket & { placePlanOrders?: AttachedTrigger[] }
export type CloseOrder = Omit<Ticket, 'side'> & { positionId: Id; side: Id }
export type Cancellation = { orderId: Id; symbol: string; orderType: Id }

export type MarginChange = { symbol: string; positionId: Id; type: number; amount: number | Decimal }

type Account = 'CH' | 'PERPETUAL'
export type WalletTransfer = {
  srcWallet: Account
  desWallet: Account
  currency: string
  money: number | Decimal
}
