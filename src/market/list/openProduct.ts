import { action } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { Kind } from '@/core/trading/kinds'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { navigator } from '@/navigation/route/navigator'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { DemoMarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { products } from './productKinds'

const { OPEN } = PERPETURL.EDIT_MODE_TYPES
const { LONG, SHORT } = PERPETURL.SIDE_TYPES

type Options = {
  /** The market tab that the page goes back to. */
  backTab?: number
  navigate?: typeof navigator.navigate
}

/** Switches the visible order form to another contract, on the side that the user had chosen. */
export const followInOrderForm = action((kind: Kind, code: string) => {
  if (kind !== 'perpetual' || !Panel.isFormOpen) return
  const { perpetual } = Core.Launcher
  perpetual.setConfigData({ code, editMode: OPEN })
  perpetual.deal[code]?.setSide(PerpetualPanel.isBuy ? LONG : SHORT)
  // The form trades the panel's contract and would switch the engine back to it.
  if (Panel.panelType === Modal.TYPE_PERPETUAL) PerpetualPanel.setPanel(code)
})

/** Opens a product's page and lets a linked trade panel follow. */
export function openProduct(
  kind: Kind,
  code: string,
  { navigate = navigator.navigate, ...back }: Options = {},
) {
  const { page, type, tab } = products[kind]
  followInOrderForm(kind, code)
  navigate(page, { ...tab, ...(kind === 'binary' ? { uid: code } : { chart: code }), ...back })
  // Demo mode opens the demo page, which would never release a product set on the live panel.
  const [product, sheet] =
    kind === 'margin' && Store.isDemo ? [DemoMarginPanel, DemoPanel] : [products[kind].product, Panel]
  product.setChart(code)
  if (sheet.locked) sheet.setProduct(type)
}
