import type { Kind } from '@/core/trading/kinds'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { Perpetual } from '../Perpetual'
import { Spot } from '../Spot'

/**
 * Each kind's page, the panel that holds its product, and its number in the trade panel, the market drawer and the settings.
 * Pages with lower tabs open on their order book.
 */
export const products = {
  margin: { page: 'productPage', product: MarginPanel, type: Modal.TYPE_MARGIN, tab: {} },
  binary: { page: 'optionsPage', product: BinaryPanel, type: Modal.TYPE_BINARY, tab: {} },
  spot: { page: 'spotPage', product: SpotPanel, type: Modal.TYPE_SPOT, tab: { index: Spot.TAB.ORDER_BOOK } },
  perpetual: {
    page: 'perpetualPage',
    product: PerpetualPanel,
    type: Modal.TYPE_PERPETUAL,
    tab: { index: Perpetual.TAB.ORDER_BOOK },
  },
} as const satisfies Record<Kind, unknown>
