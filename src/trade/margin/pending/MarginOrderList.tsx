import { TradeList } from '../../shared/cards/TradeList'
import { MarginOrderItem } from './MarginOrderItem'
import { useOrder } from './useOrder'

/** The limit orders that wait for their price. */
export function MarginOrderList() {
  const orders = useOrder()
  return <TradeList store={orders} Row={MarginOrderItem} keyOf={({ uid }) => uid} empty="noOrder" />
}
