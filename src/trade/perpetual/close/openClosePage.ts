/*
 * Loads a position into the perpetual deal in close mode, and only then shows the close page,
 * which relies on that deal.
 */
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'

export function openClosePage(position: PositionRecord) {
  const code = position.symbol.toUpperCase()
  getPerp().setConfigData({ code, editMode: PERPETURL.EDIT_MODE_TYPES.CLOSE, position })
  SheetPosition.setPerpetualRevokePositionDialogOrderId(position.positionId)
  // The height is saved before the next line can shrink the sheet, because handleClose on the page
  // restores it from here.
  SheetPosition.setPreFullHeight(SheetPosition.isFullHeight)
  if (!SheetPositionPerpetual.showDetails) SheetPosition.setIsFullHeight(false)
  SheetPositionPerpetual.setClose(true)
}
