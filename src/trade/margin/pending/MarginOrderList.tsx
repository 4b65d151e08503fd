import { useWhileShown } from '@/components/useWhileShown'
import { TradeList } from '../../shared/cards/TradeList'
import { useTradeMode } from '../../shared/TradeMode'
import { MarginOrderItem } from './MarginOrderItem'

/** The limit orders that wait for their price. */
export function MarginOrderList() {
  const { order } = useTradeMode().engine
  useWhileShown(() => order.hold())
  return <TradeList store={order} Row={MarginOrderItem} keyOf={({ uid }) => uid} empty="noOrder" />
}
