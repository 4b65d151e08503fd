/*
 * Ties the shared dialog for a vanished position to the perpetual stores.
 */
import { PERPETURL } from '@/core/trading/PERPETURL'
import { PositionGoneDialog } from '../../shared/PositionGoneDialog'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { leavePages } from './leavePages'

/**
 * Closes the sheets and the closing question, which would still refer to the vanished position.
 */
function handleGone() {
  SheetPositionPerpetual.closeSheets()
  SheetPosition.closePerpetualRevokePositionDialog()
}

/**
 * Also takes the engine out of its editing mode; useOrderDraft sets it to OPEN again for a new
 * order.
 */
function handleLeave() {
  leavePages()
  getPerp().setConfigData({ editMode: PERPETURL.EDIT_MODE_TYPES.NONE })
}

export const PerpetualPositionGoneDialog = ({ isGone }: { isGone: boolean }) => (
  <PositionGoneDialog isGone={isGone} onGone={handleGone} onLeave={handleLeave} />
)
