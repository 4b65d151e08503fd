import { useWhileShown } from '@/components/useWhileShown'
import { useTradeMode } from '../../shared/TradeMode'

/** The closed trades, kept fresh while their list is shown. */
export function useHistory() {
  const { record } = useTradeMode().engine
  useWhileShown(() => record.hold())
  return record
}
