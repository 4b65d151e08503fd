import { PERPETURL } from '@/core/trading/PERPETURL'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getProduct } from '../getProduct'

const { CLOSE, POSITION } = PERPETURL.EDIT_MODE_TYPES

/** Requests take a position's id from the sheet and all else from the contract in use: both must mean one position. */
function dealHolding(positionId: string, editMode: number) {
  const deal = getProduct()
  return deal?.editMode === editMode && deal.position.positionId === positionId ? deal : undefined
}

export const dealToClose = () => dealHolding(SheetPosition.perpetualRevokePositionDialogOrderId, CLOSE)

export const dealToEdit = () => dealHolding(SheetPosition.perpetualPositionId, POSITION)
