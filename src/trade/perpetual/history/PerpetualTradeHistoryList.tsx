import { getPerp } from '../getPerp'
import { HistoryList } from './HistoryList'
import { PerpetualTradeHistoryCard } from './PerpetualTradeHistoryCard'

export const PerpetualTradeHistoryList = () => (
  <HistoryList
    history={getPerp().history}
    renderCard={(record) => <PerpetualTradeHistoryCard record={record} />}
  />
)
