import { action } from 'mobx'
import { Core } from '@/core/Core'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { navigator } from '@/navigation/route/navigator'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import type { Kind } from '../favorites/keys'
import { products } from './productKinds'

const { OPEN } = PERPETURL.EDIT_MODE_TYPES

type Options = {
  /** The market tab that the page goes back to. */
  backTab?: number
  navigate?: typeof navigator.navigate
}

/** The order form in view goes over to another contract. */
export const followInOrderForm = action((kind: Kind, code: string) => {
  const isOrdering = Panel.visible && Panel.funcType === Modal.FUNC_TRADE
  if (kind !== 'perpetual' || !isOrdering) return
  Core.Launcher.perpetual.setConfigData({ code, editMode: OPEN })
  // The form trades the panel's contract, and would turn the engine back to it.
  if (Panel.panelType === Modal.TYPE_PERPETUAL) PerpetualPanel.setPanel(code)
})

/** Opens a product's page and lets a linked trade panel follow. */
export function openProduct(
  kind: Kind,
  code: string,
  { navigate = navigator.navigate, ...back }: Options = {},
) {
  const { page, panel, type, tab } = products[kind]
  followInOrderForm(kind, code)
  navigate(page, { ...tab, ...(kind === 'binary' ? { uid: code } : { chart: code }), ...back })
  panel.setChart(code)
  if (Panel.locked) Panel.setProduct(type)
}
