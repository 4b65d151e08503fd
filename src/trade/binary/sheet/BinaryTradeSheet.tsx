import { useLayoutEffect } from 'react'
import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { BinaryConfirmPage } from './BinaryConfirmPage'
import { BinaryTradePage } from './BinaryTradePage'
import { resetInBackground } from './resetInBackground'

const heights = { form: 245, settings: 218, confirm: 347 }

/** The order sheet of Flarion. */
export function BinaryTradeSheet() {
  useLayoutEffect(() => {
    resetInBackground()
    // The confirm page is valid only right after the form has checked the bet.
    if (BinaryPanel.panelFunction === Binary.PANEL_CONFIRMATION)
      BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
  }, [])
  return (
    <OrderSheet
      kind="binary"
      heights={heights}
      form={<BinaryTradePage />}
      confirm={<BinaryConfirmPage />}
      settings={<TradeSettingsSheet />}
    />
  )
}
