/** What the lists of open positions, limit orders and closed positions hold. Each list's folder calls its own `Item`. */
export type { Item as Order } from './order/Item'
export type { Item as Position } from './position/Item'
export type { Item as ClosedTrade } from './record/Item'
