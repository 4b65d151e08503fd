/*
 * Turns the kind of product and the tab index kept in the sheet's store into one list code. The
 * arrays must stay in tab order: spot with index 1 gives `SPOT.ORDER`, and an index past the end
 * gives undefined.
 */
import { POSITION_TAB } from '@/core/trading/POSITION_TAB'
import { Position } from '../panels/PositionPanel'
import type { PositionSheetState } from '../stores/SheetPosition'

const { MARGIN, BINARY, SPOT, PERP } = POSITION_TAB

/** The list on screen, as the code that the socket filters use. */
export function shownList(type: number, sheet: PositionSheetState): string | undefined {
  switch (type) {
    case Position.TYPE_MARGIN:
      return [MARGIN.POSITION, MARGIN.ORDER, MARGIN.HISTORY][sheet.marginTabIndex]
    case Position.TYPE_SPOT:
      return [SPOT.FUND, SPOT.ORDER, SPOT.HISTORY][sheet.spotTabIndex]
    case Position.TYPE_PERPETUAL:
      return [PERP.POSITION, PERP.ORDER, PERP.POSITION_HISTORY, PERP.TRADE_HISTORY][sheet.perpetualTabIndex]
    default:
      return BINARY.ORDER
  }
}
