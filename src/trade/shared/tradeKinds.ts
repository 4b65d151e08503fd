import type { OneAtATime } from '@/core/timing/OneAtATime'
import type { Kind, TicketKind } from '@/core/trading/kinds'
import { Binary, BinaryPanel } from '../sheet/panels/BinaryPanel'
import { DemoMarginPanel, MarginPanel } from '../sheet/panels/MarginPanel'
import { Modal } from '../sheet/panels/Panel'
import { PerpetualPanel } from '../sheet/panels/PerpetualPanel'
import type { ProductPanel } from '../sheet/panels/ProductPanel'
import { SpotPanel } from '../sheet/panels/SpotPanel'
import { TicketPanel } from '../sheet/panels/TicketPanel'
import { useTradeMode } from './TradeMode'
import { userGuard } from './userGuard'

/** What differs between the kinds of product in the parts that their sheets share. */
export type TradeKind = {
  /** The kind's number in the panels, which is also its tab in the market drawer and in the settings. */
  type: number
  product: ProductPanel
  /** The values of the product panel's `panelFunction`. */
  bodies: { form: number; confirm: number; settings: number }
  page: 'productPage' | 'optionsPage' | 'spotPage' | 'perpetualPage'
  label: string
  hasBook: boolean
  alertTab?: TicketKind
  /** One order in flight, whether the form or the confirm page sent it, also after the sheet was closed. */
  sending: OneAtATime
}

const bodies = {
  form: TicketPanel.PANEL_TRADE,
  confirm: TicketPanel.PANEL_CONFIRM,
  settings: TicketPanel.PANEL_SETTINGS,
}

const kinds: Record<Kind, TradeKind> = {
  margin: {
    type: Modal.TYPE_MARGIN,
    product: MarginPanel,
    bodies,
    page: 'productPage',
    label: 'product.type.1',
    hasBook: false,
    alertTab: 'margin',
    sending: userGuard(),
  },
  binary: {
    type: Modal.TYPE_BINARY,
    product: BinaryPanel,
    bodies: { form: Binary.PANEL_TRADE, confirm: Binary.PANEL_CONFIRMATION, settings: Binary.PANEL_SETTINGS },
    page: 'optionsPage',
    label: 'product.type.2',
    hasBook: false,
    sending: userGuard(),
  },
  spot: {
    type: Modal.TYPE_SPOT,
    product: SpotPanel,
    bodies,
    page: 'spotPage',
    label: 'product.type.4',
    hasBook: true,
    alertTab: 'spot',
    sending: userGuard(),
  },
  perpetual: {
    type: Modal.TYPE_PERPETUAL,
    product: PerpetualPanel,
    bodies,
    page: 'perpetualPage',
    label: 'product.type.5',
    hasBook: true,
    alertTab: 'perpetual',
    sending: userGuard(),
  },
}

const demoMargin = {
  ...kinds.margin,
  product: DemoMarginPanel,
  alertTab: undefined,
  sending: userGuard(),
}

export function useTradeKind(name: Kind): TradeKind {
  return useTradeMode().isDemo && name === 'margin' ? demoMargin : kinds[name]
}
