import { useWhileShown } from '@/components/useWhileShown'
import { TradeList } from '../../shared/cards/TradeList'
import { useTradeMode } from '../../shared/TradeMode'
import { MarginHistoryItem } from './MarginHistoryItem'

/** The closed trades. */
export function MarginHistoryList() {
  const { record } = useTradeMode().engine
  useWhileShown(() => record.hold())
  return <TradeList store={record} Row={MarginHistoryItem} keyOf={({ uid }) => uid} empty="noRecord" />
}
