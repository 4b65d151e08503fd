import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { currentTicket } from './currentTicket'
import { SpotOrderConfirm } from './SpotOrderConfirm'
import { SpotTradeLayout } from './SpotTradeLayout'
import { useFollowTicket } from './useFollowTicket'

const heights = { form: 275, confirm: 300, settings: 224 }

/** The order sheet of spot pairs. */
export function SpotTradeSheet() {
  useFollowTicket()
  return (
    <OrderSheet
      kind="spot"
      heights={heights}
      // A new configuration creates a new ticket, without the user's figures.
      contract={currentTicket}
      form={<SpotTradeLayout />}
      confirm={<SpotOrderConfirm />}
      settings={<TradeSettingsSheet />}
    />
  )
}
