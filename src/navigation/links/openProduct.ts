/*
 * Opens a product's page from a link and keeps the trade panel in step. A table gives each route
 * its list, panel, panel type and page parameters, so that one function serves them all. The
 * link's id is translated to a code first, and the page and the chart both get that code.
 */
import { Core } from '@/core/Core'
import { PERPETURL } from '@/core/PERPETURL'
import { Binary } from '@/market/Binary'
import { Margin } from '@/market/Margin'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import type { navigator } from '../route/navigator'

type Product = {
  list: { latestAllData: { extra: { linkId: string; linkCode: string } }[] }
  panel: { setChart(code: string): void }
  type: number
  /**
   * The options page takes the code as `uid`, the others as `chart`.
   */
  params(code: string): object
}

const products: Record<string, Product> = {
  productPage: {
    list: Margin,
    panel: MarginPanel,
    type: Modal.TYPE_MARGIN,
    params: (chart) => ({ chart }),
  },
  optionsPage: { list: Binary, panel: BinaryPanel, type: Modal.TYPE_BINARY, params: (uid) => ({ uid }) },
  spotPage: {
    list: Spot,
    panel: SpotPanel,
    type: Modal.TYPE_SPOT,
    params: (chart) => ({ index: Spot.TAB.ORDER_BOOK, chart }),
  },
  perpetualPage: {
    list: Perpetual,
    panel: PerpetualPanel,
    type: Modal.TYPE_PERPETUAL,
    params: (chart) => ({ index: Perpetual.TAB.ORDER_BOOK, chart }),
  },
}

export const isProductRoute = (route: string) => route in products

/** Opens a product's page, and gives a linked trade panel the same product. */
export function openProduct(navigate: typeof navigator.navigate, route: string, linkId: string) {
  // The route must be in the table: for one such as "about", taking the fields from undefined
  // throws.
  const { list, panel, type, params } = products[route]!
  const code = list.latestAllData.find(({ extra }) => extra.linkId === linkId)?.extra.linkCode
  // An id that isn't listed opens nothing and leaves the panel as it was.
  if (!code) return
  const isOrdering = Panel.visible && Panel.funcType === Modal.FUNC_TRADE
  if (route === 'perpetualPage' && isOrdering)
    Core.Launcher.perpetual.setConfigData({ code, editMode: PERPETURL.EDIT_MODE_TYPES.OPEN })
  navigate(route as 'productPage', params(code))
  panel.setChart(code)
  // Only a locked panel changes its product type; otherwise just the chart has changed.
  if (Panel.locked) Panel.setProduct(type)
}
