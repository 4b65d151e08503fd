import { TradeList } from '../../shared/cards/TradeList'
import { MarginHistoryItem } from './MarginHistoryItem'
import { useHistory } from './useHistory'

/** The closed trades. */
export function MarginHistoryList() {
  const trades = useHistory()
  return <TradeList store={trades} Row={MarginHistoryItem} keyOf={({ uid }) => uid} empty="noRecord" />
}
