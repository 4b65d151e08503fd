/*
 * The bar for perpetual contracts. Besides the panel's direction, a press prepares the deal of the
 * contract that PerpetualPanel holds.
 */
import { Core } from '@/core/Core'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { TicketActions } from './TicketActions'

const { LONG, SHORT } = PERPETURL.SIDE_TYPES

/** Resets the contract's form to the market price, on the chosen side. */
function changeSide(isBuy: boolean) {
  const { perpetual } = Core.Launcher
  const code = PerpetualPanel.panel
  // Without a contract there is no deal to prepare.
  if (!code) return
  perpetual.setConfigData({ code, editMode: PERPETURL.EDIT_MODE_TYPES.OPEN })
  // The side is set after the reset, on the fresh form.
  perpetual.deal[code]?.resetOpen()
  perpetual.deal[code]?.setSide(isBuy ? LONG : SHORT)
}

export const PerpetualActionBar = () => (
  <TicketActions kind="perpetual" product={PerpetualPanel} onSide={changeSide} />
)
