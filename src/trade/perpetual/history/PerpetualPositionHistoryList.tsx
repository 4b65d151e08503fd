import { getPerp } from '../getPerp'
import { HistoryList } from './HistoryList'
import { PerpetualPositionHistoryCard } from './PerpetualPositionHistoryCard'

export const PerpetualPositionHistoryList = () => (
  <HistoryList
    history={getPerp().positionHistory}
    renderCard={(record) => <PerpetualPositionHistoryCard record={record} />}
  />
)
