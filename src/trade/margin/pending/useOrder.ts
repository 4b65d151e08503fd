import { useWhileShown } from '@/components/useWhileShown'
import { useTradeMode } from '../../shared/TradeMode'

/** The pending orders, kept fresh while their list is shown. */
export function useOrder() {
  const { order } = useTradeMode().engine
  useWhileShown(() => order.hold())
  return order
}
