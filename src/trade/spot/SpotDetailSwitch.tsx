import { observer } from 'mobx-react-lite'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SheetPositionSpot } from '../sheet/stores/SheetPositionSpot'
import { SpotOrderHistoryDetail } from './history/SpotOrderHistoryDetail'
import { SpotOrderDetail } from './orders/SpotOrderDetail'

const handleClose = () => SheetPositionSpot.setShowDetails(false)

/** The detail page of the list that is chosen. The records are gone after signing out. */
export const SpotDetailSwitch = observer(() => {
  const { spotTabIndex, SpotTabIndex, spotOrdersOrder, spotHistoryOrder } = SheetPosition
  if (spotTabIndex === SpotTabIndex.history) {
    return spotHistoryOrder && <SpotOrderHistoryDetail order={spotHistoryOrder} onClose={handleClose} />
  }
  return spotOrdersOrder && <SpotOrderDetail order={spotOrdersOrder} onClose={handleClose} />
})
