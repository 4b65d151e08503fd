/*
 * Opens product pages from shortcuts. Each path first finds the product to open and returns false,
 * with nothing changed, if there is none yet. Then it brings the order panels in line with that
 * product, and navigates last, so that the page finds them ready. The panels, the demo mode and
 * the market lists are shared with the rest of the app.
 */
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import type { Kind, TicketKind } from '@/core/trading/kinds'
import { products } from '@/market/list/productKinds'
import { Margin } from '@/market/Margin'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { Binary, BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { DemoMarginPanel, MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'

/** The product that each kind opens on; nothing until its list has loaded. */
const leading: Record<TicketKind, () => string | undefined> = {
  // The margin and spot lists are searched by description, the perpetual one by code, but what
  // comes out is the code in all three.
  margin: () => Margin.data[Margin.TYPE.CRYPTO]?.find(({ des }) => des === 'BTC/USDT')?.code,
  perpetual: () => Perpetual.data.usd?.find(({ code }) => code === 'BTC-USDT')?.code,
  spot: () => Spot.data[Spot.TYPE.ALL_SPOT]?.find(({ des }) => des === 'BTC/_CCUSDT')?.code,
}

/** An order that waits for its confirmation belongs to the product that it was made for. */
function leaveStaleConfirmation(isOtherKind: boolean, panel: TicketPanel, code: string) {
  // With ETHUSDT_CC waiting for confirmation, opening BTCUSDT_CC goes back to trading, while
  // opening ETHUSDT_CC again keeps the confirmation. Coming from another kind resets the panel in
  // either case.
  const isOtherOrder = panel.panel !== code && panel.panelFunction === TicketPanel.PANEL_CONFIRM
  if (isOtherKind || isOtherOrder) panel.setPanelFunction(TicketPanel.PANEL_TRADE)
}

function openLeading(kind: TicketKind) {
  const code = leading[kind]()
  if (!code) return false
  const { page, product, type, tab } = products[kind]
  leaveStaleConfirmation(Panel.panelType !== type, product, code)
  // The chart comes after the spread, so it wins over a chart in tab.
  navigator.navigate(page, { ...tab, chart: code })
  return true
}

function openBinary() {
  const { list } = Core.Launcher.game
  // Prefers the one-interval BTCUSDT and falls back on the first game, which is undefined for an
  // empty list. The interval is compared as text, so 1 and '1' both match.
  const product = list.find(({ code, interval }) => code === 'BTCUSDT' && String(interval) === '1') ?? list[0]
  if (!product) return false
  const uid = String(product.uid)
  // The same rule as for the other tickets, but the binary panel goes by the product's uid instead
  // of its code.
  const isOtherBet = BinaryPanel.panel !== uid && BinaryPanel.panelFunction === Binary.PANEL_CONFIRMATION
  if (Panel.panelType !== Modal.TYPE_BINARY || isOtherBet) BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
  // Releases the chart of the panel being left, before the binary panel sets its own.
  if (Panel.panelType === Modal.TYPE_MARGIN) MarginPanel.unsetChart()
  if (Panel.panelType === Modal.TYPE_SPOT) SpotPanel.unsetChart()
  BinaryPanel.setChart(uid)
  if (Panel.locked) Panel.setProduct(Modal.TYPE_BINARY)
  navigator.navigate('optionsPage')
  return true
}

function openDemo() {
  const code = leading.margin()
  // Both conditions come before setIsDemo, so a failed try leaves the user in the real mode.
  if (!code || !Storage.getIsPerpQuoteReady()) return false
  // The demo has panels of its own, so the comparison is with DemoPanel's type, not with Panel's.
  leaveStaleConfirmation(DemoPanel.panelType !== Modal.TYPE_MARGIN, DemoMarginPanel, code)
  Store.setIsDemo(true)
  navigator.navigate('productPage', { chart: code })
  return true
}

/** Each opens a product's page and returns whether it could. */
export const productShortcuts: Record<Kind | 'demoTrading', () => boolean> = {
  margin: () => openLeading('margin'),
  perpetual: () => openLeading('perpetual'),
  spot: () => openLeading('spot'),
  binary: openBinary,
  demoTrading: openDemo,
}
