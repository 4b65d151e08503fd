import { PERPETURL } from '@/core/trading/PERPETURL'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getProduct } from '../getProduct'

const { CLOSE, POSITION } = PERPETURL.EDIT_MODE_TYPES

/**
 * Requests take the position id from the sheet and the rest from the current contract: the two must match.
 */
function dealHolding(positionId: string, editMode: number) {
  const deal = getProduct()
  return deal?.editMode === editMode && deal.position.positionId === positionId ? deal : undefined
}

export const dealToClose = () => dealHolding(SheetPosition.perpetualRevokePositionDialogOrderId, CLOSE)

export const dealToEdit = () => dealHolding(SheetPosition.perpetualPositionId, POSITION)
