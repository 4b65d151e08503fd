import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { MarginTradeConfirm } from './MarginTradeConfirm'
import { MarginTradeLayout } from './MarginTradeLayout'
import { useFollowMarket } from './useFollowMarket'

const heights = { form: 308, confirm: 330, settings: 460 }

/** The order sheet of margin products, for real and for simulated money. */
export function MarginTradeSheet() {
  useFollowMarket()
  return (
    <OrderSheet
      kind="margin"
      heights={heights}
      form={<MarginTradeLayout />}
      confirm={<MarginTradeConfirm />}
      settings={<TradeSettingsSheet />}
    />
  )
}
