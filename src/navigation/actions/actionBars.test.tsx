/*
 * Presses a side button on each of the five bars and checks that the right panel opens on the
 * right product's order form. One app serves all the rows, and the panels are shared objects whose
 * state outlives a render.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { Binary, BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { DemoMarginPanel, MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { BinaryActionBar } from './BinaryActionBar'
import { DemoMarginActionBar } from './DemoMarginActionBar'
import { MarginActionBar } from './MarginActionBar'
import { PerpetualActionBar } from './PerpetualActionBar'
import { SpotActionBar } from './SpotActionBar'

const { TYPE_MARGIN, TYPE_SPOT, TYPE_PERPETUAL, TYPE_BINARY } = Modal
const settings = TicketPanel.PANEL_SETTINGS

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())

// Each row names the bar, its button, the panel that must open, the product type, the product's
// own panel and the page to leave it on. The demo row differs from the margin row in both panels.
it.each([
  ['margin', MarginActionBar, 'Buy', Panel, TYPE_MARGIN, MarginPanel, settings],
  ['demo margin', DemoMarginActionBar, 'Buy', DemoPanel, TYPE_MARGIN, DemoMarginPanel, settings],
  ['spot', SpotActionBar, 'Sell', Panel, TYPE_SPOT, SpotPanel, settings],
  ['perpetual', PerpetualActionBar, 'Sell', Panel, TYPE_PERPETUAL, PerpetualPanel, settings],
  ['Flarion', BinaryActionBar, 'Up', Panel, TYPE_BINARY, BinaryPanel, Binary.PANEL_SETTINGS],
])('the %s bar opens the order form, although the panel was hidden on its settings', (...row) => {
  const [, Bar, button, panel, type, product, settingsPage] = row
  // Starts from the settings page, so the check fails if the bar merely shows the panel again.
  product.setPanelFunction(settingsPage)
  renderScreen(<Bar />)
  fireEvent.press(screen.getByRole('button', { name: button }))
  // The 1 is the trade page, for ticket products and for the binary one alike.
  expect([panel.visible, panel.panelType, product.panelFunction]).toEqual([true, type, 1])
  // Four rows share Panel. Left visible, it would let the next row pass without opening anything.
  act(() => panel.setVisible(false))
})
