import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { HeldForm } from '@/components/press/HeldForm'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { OrderSheet } from '../../shared/sheet/OrderSheet'
import { useTradeKind } from '../../shared/tradeKinds'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { Modal, Panel } from '../../sheet/panels/Panel'
import { TradeSettingsSheet } from '../../sheet/settings/TradeSettingsSheet'
import { pairText } from '../pairText'
import { SheetOptions } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { BinaryAmountPanel } from './BinaryAmountPanel'
import { BinaryConfirmPage } from './BinaryConfirmPage'
import { BinaryTradeFooter } from './BinaryTradeFooter'

const closeDigits = () => SheetOptions.setDigitEnabled(false)

const BinaryTradeHeader = observer(() => (
  <OrderHeader kind="binary" pair={pairText(trackerOf(BinaryPanel.panel))} onDrawerOpen={closeDigits} />
))

/** The bet form. Without a product it only lets the user choose one. */
const BinaryTradePage = observer(() => {
  const tracker = trackerOf(BinaryPanel.panel)
  const { sending } = useTradeKind('binary')
  return (
    <>
      <BinaryTradeHeader />
      {tracker ? (
        <>
          <HeldForm isHeld={sending.isAwaiting}>
            <BinaryAmountPanel tracker={tracker} />
          </HeldForm>
          <BinaryTradeFooter />
        </>
      ) : (
        <EmptyBox />
      )}
    </>
  )
})

let isWatching = false

/** After the first call, the panel always shows the order form when the app returns from the background. */
function resetInBackground() {
  if (isWatching) return
  isWatching = true
  background.reaction(
    () => Store.appState,
    (state) => {
      if (state !== 'background') return
      BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
      Panel.setFunction(Modal.FUNC_TRADE)
      if (Panel.keyboard) Panel.switchKeypad()
      if (Panel.panelType !== null) return
      // Without a product there is no order form: a panel that counts as shown would only cover the tab bar.
      Panel.setVisible(false)
      Panel.setPrevVisible(false)
    },
  )
}

const heights = { form: 245, settings: 218, confirm: 347 }

/** The order sheet of Flarion. */
export function BinaryTradeSheet() {
  useLayoutEffect(() => {
    resetInBackground()
    // The confirm page is valid only right after the form has checked the bet.
    if (BinaryPanel.panelFunction === Binary.PANEL_CONFIRMATION)
      BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
  }, [])
  useWhileShown(() => Core.Launcher.game.refreshProducts())
  return (
    <OrderSheet
      kind="binary"
      heights={heights}
      contract={() => trackerOf(BinaryPanel.panel)}
      form={<BinaryTradePage />}
      confirm={<BinaryConfirmPage />}
      settings={<TradeSettingsSheet />}
    />
  )
}
