import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { Modal, Panel } from '../../sheet/panels/Panel'

let isWatching = false

/** After the first call, the panel always shows the order form when the app returns from the background. */
export function resetInBackground() {
  if (isWatching) return
  isWatching = true
  background.reaction(
    () => Store.appState,
    (state) => {
      if (state !== 'background') return
      BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
      Panel.setFunction(Modal.FUNC_TRADE)
      if (Panel.keyboard) Panel.switchKeypad()
    },
  )
}
