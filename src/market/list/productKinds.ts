import type { Kind } from '@/core/trading/kinds'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { Perpetual } from '../Perpetual'
import { Spot } from '../Spot'

/** The page and the panel of each kind of product. Pages with lower tabs open on their order book. */
export const products = {
  margin: { page: 'productPage', panel: MarginPanel, type: Modal.TYPE_MARGIN, tab: {} },
  binary: { page: 'optionsPage', panel: BinaryPanel, type: Modal.TYPE_BINARY, tab: {} },
  spot: { page: 'spotPage', panel: SpotPanel, type: Modal.TYPE_SPOT, tab: { index: Spot.TAB.ORDER_BOOK } },
  perpetual: {
    page: 'perpetualPage',
    panel: PerpetualPanel,
    type: Modal.TYPE_PERPETUAL,
    tab: { index: Perpetual.TAB.ORDER_BOOK },
  },
} as const satisfies Record<Kind, unknown>
