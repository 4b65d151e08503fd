/*
 * Reads the chosen tab from `SheetPosition` and shows the record selected there; the three
 * selections are separate fields, so changing the tab does not overwrite another tab's record.
 */
import { observer } from 'mobx-react-lite'
import { useTradeMode } from '../shared/TradeMode'
import { MarginHistoryDetail } from './history/MarginHistoryDetail'
import { MarginOrderDetail } from './pending/MarginOrderDetail'
import { MarginPositionDetail } from './positions/MarginPositionDetail'

/** The detail page of the list that is chosen. The records are gone after signing out. */
export const MarginDetailSwitch = observer(() => {
  const { SheetPosition } = useTradeMode()
  const { marginTabIndex, MarginTabIndex } = SheetPosition
  if (marginTabIndex === MarginTabIndex.orders) {
    return SheetPosition.ordersOrder && <MarginOrderDetail order={SheetPosition.ordersOrder} />
  }
  if (marginTabIndex === MarginTabIndex.history) {
    return SheetPosition.historyOrder && <MarginHistoryDetail trade={SheetPosition.historyOrder} />
  }
  // An index that is neither orders nor history ends here, and an empty selection renders nothing.
  return SheetPosition.positionOrder && <MarginPositionDetail position={SheetPosition.positionOrder} />
})
