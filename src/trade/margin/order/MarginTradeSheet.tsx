import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { useTradeMode } from '../../shared/TradeMode'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { MarginTradeConfirm } from './MarginTradeConfirm'
import { MarginTradeLayout } from './MarginTradeLayout'
import { useFollowMarket } from './useFollowMarket'
import { currentTicket } from './useTicket'

const heights = { form: 308, confirm: 330, settings: 460 }

/** The order sheet of margin products, for real and for simulated money. */
export function MarginTradeSheet() {
  const mode = useTradeMode()
  useFollowMarket()
  return (
    <OrderSheet
      kind="margin"
      heights={heights}
      // A new configuration creates a new ticket, which has neither the user's figures nor their stop-loss.
      contract={() => currentTicket(mode).ticket}
      form={<MarginTradeLayout />}
      confirm={<MarginTradeConfirm />}
      settings={<TradeSettingsSheet />}
    />
  )
}
