import { Core } from '@/core/Core'
import { PERPETURL } from '@/core/PERPETURL'
import { navigator } from '@/navigation/route/navigator'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import type { Kind } from '../favorites/keys'
import { Perpetual } from '../Perpetual'
import { Spot } from '../Spot'

const { OPEN } = PERPETURL.EDIT_MODE_TYPES

const products = {
  margin: {
    page: 'productPage',
    panel: MarginPanel,
    type: Modal.TYPE_MARGIN,
    params: (chart: string) => ({ chart }),
  },
  binary: {
    page: 'optionsPage',
    panel: BinaryPanel,
    type: Modal.TYPE_BINARY,
    params: (uid: string) => ({ uid }),
  },
  spot: {
    page: 'spotPage',
    panel: SpotPanel,
    type: Modal.TYPE_SPOT,
    params: (chart: string) => ({ index: Spot.TAB.ORDER_BOOK, chart }),
  },
  perpetual: {
    page: 'perpetualPage',
    panel: PerpetualPanel,
    type: Modal.TYPE_PERPETUAL,
    params: (chart: string) => ({ index: Perpetual.TAB.ORDER_BOOK, chart }),
  },
} as const

type Options = {
  /** The market tab that the page goes back to. */
  backTab?: number
  navigate?: typeof navigator.navigate
}

/** Opens a product's page and lets a linked trade panel follow. */
export function openProduct(
  kind: Kind,
  code: string,
  { navigate = navigator.navigate, ...back }: Options = {},
) {
  const { page, panel, type, params } = products[kind]
  const isOrdering = Panel.visible && Panel.funcType === Modal.FUNC_TRADE
  if (kind === 'perpetual' && isOrdering) Core.Launcher.perpetual.setConfigData({ code, editMode: OPEN })
  navigate(page, { ...params(code), ...back })
  panel.setChart(code)
  if (Panel.locked) Panel.setProduct(type)
}
