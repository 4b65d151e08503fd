/*
 * Picks the detail page by the current tab and gives it the record chosen there. Rows put their
 * record in SheetPosition before details are shown, and closing only hides them again. When a tab
 * has nothing chosen, nothing is drawn.
 */
import { observer } from 'mobx-react-lite'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { PerpetualPositionDetail } from '../edit/PerpetualPositionDetail'
import { PerpetualPositionHistoryDetail } from '../history/PerpetualPositionHistoryDetail'
import { PerpetualTradeHistoryDetail } from '../history/PerpetualTradeHistoryDetail'
import { PerpetualOrderDetail } from '../orders/PerpetualOrderDetail'
import { dealToEdit } from './preparedDeals'

const handleClose = () => SheetPositionPerpetual.setShowDetails(false)

/** The detail page of the row that was chosen on the current tab. */
export const PerpetualDetailSwitch = observer(() => {
  const {
    PerpetualTabIndex: tabs,
    perpetualOrder,
    perpetualPositionHistory,
    perpetualHistory,
  } = SheetPosition
  // A position is edited through its deal, not through a stored record as on the other tabs; with
  // none to edit, the position tab renders null.
  const deal = dealToEdit()
  switch (SheetPosition.perpetualTabIndex) {
    case tabs.position:
      return deal ? <PerpetualPositionDetail deal={deal} onClose={handleClose} /> : null
    case tabs.orders:
      return perpetualOrder && <PerpetualOrderDetail record={perpetualOrder} onClose={handleClose} />
    case tabs.positionHistory:
      return (
        perpetualPositionHistory && (
          <PerpetualPositionHistoryDetail record={perpetualPositionHistory} onClose={handleClose} />
        )
      )
    // Takes the trade history and also an index that has no case of its own.
    default:
      return (
        perpetualHistory && <PerpetualTradeHistoryDetail record={perpetualHistory} onClose={handleClose} />
      )
  }
})
