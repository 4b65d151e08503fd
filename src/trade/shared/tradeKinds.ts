import type { OneAtATime } from '@/core/timing/OneAtATime'
import { userGuard } from '@/core/timing/userGuard'
import { type Act, acts } from '@/core/toasts/tellAct'
import type { Kind, TicketKind } from '@/core/trading/kinds'
import { products } from '@/market/list/productKinds'
import { Binary } from '../sheet/panels/BinaryPanel'
import { DemoMarginPanel } from '../sheet/panels/MarginPanel'
import type { ProductPanel } from '../sheet/panels/ProductPanel'
import { TicketPanel } from '../sheet/panels/TicketPanel'
import { useTradeMode } from './TradeMode'

/** What differs between the kinds of product in the parts that their sheets share. */
export type TradeKind = {
  type: number
  product: ProductPanel
  /** The values of the product panel's `panelFunction`. */
  bodies: { form: number; confirm: number; settings: number }
  page: 'productPage' | 'optionsPage' | 'spotPage' | 'perpetualPage'
  label: Act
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
    ...products.margin,
    bodies,
    label: acts.margin,
    hasBook: false,
    alertTab: 'margin',
    sending: userGuard(),
  },
  binary: {
    ...products.binary,
    bodies: { form: Binary.PANEL_TRADE, confirm: Binary.PANEL_CONFIRMATION, settings: Binary.PANEL_SETTINGS },
    label: acts.binary,
    hasBook: false,
    sending: userGuard(),
  },
  spot: {
    ...products.spot,
    bodies,
    label: acts.spot,
    hasBook: true,
    alertTab: 'spot',
    sending: userGuard(),
  },
  perpetual: {
    ...products.perpetual,
    bodies,
    label: acts.perpetual,
    hasBook: true,
    alertTab: 'perpetual',
    sending: userGuard(),
  },
}

/** Whether an order from this form is under way: what was entered there stands still. */
export const isFormHeld = (product: ProductPanel) =>
  Object.values(kinds).some((kind) => kind.product === product && kind.sending.isAwaiting)

const demoMargin = {
  ...kinds.margin,
  product: DemoMarginPanel,
  alertTab: undefined,
  sending: userGuard(),
}

export function useTradeKind(name: Kind): TradeKind {
  return useTradeMode().isDemo && name === 'margin' ? demoMargin : kinds[name]
}
