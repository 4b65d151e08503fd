/*
 * Checks which alerts count under each product switch, and what the trade button does while margin
 * is off. One started app serves all tests, which share its global stores and switches.
 */
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Store } from '@/core/Store'
import { countAlerts } from '@/market/alerts/countAlerts'
import { startApp } from '@/testing/startApp'
import { Binary, BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { navigator } from '../route/navigator'
import { openTrade } from './openTrade'

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
})
afterAll(() => app.exchange.stop())

/**
 * Three spot, two future and one perpetual: each total tells which kinds were counted. All give 6,
 * without margin 3 + 1 = 4, without perpetual 3 + 2 = 5.
 */
const alerts = ['SPOT', 'SPOT', 'SPOT', 'FUTURE', 'FUTURE', 'PERPETUAL'].map((type) => ({ type }))

it.each([
  [true, true, 6],
  [false, true, 4],
  [true, false, 5],
])('counts the alerts of what can be traded: margin %s, perpetual %s', (margin, perpetual, count) => {
  RemoteConfig.setMarginEnable(margin)
  RemoteConfig.setPerpetualEnable(perpetual)
  expect(countAlerts(alerts)).toBe(count)
})

it('leaves no order half confirmed, and opens the leading spot pair where margin is off', () => {
  const navigate = jest.spyOn(navigator, 'navigate').mockImplementation(() => {})
  RemoteConfig.setMarginEnable(false)
  BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
  PerpetualPanel.setPanelFunction(TicketPanel.PANEL_CONFIRM)
  openTrade()
  expect([BinaryPanel.panelFunction, PerpetualPanel.panelFunction]).toEqual([1, 1])
  // No spot pair is listed yet, so there is neither a form nor a page, although the confirmations
  // were already reset.
  expect([navigate.mock.calls, Panel.visible]).toEqual([[], false])

  Store.addSpotGroup('spot', ['BTCUSDT_CC'])
  // The pair is found by its `des`, so that text must match the one `openTrade` looks for.
  Store.addDataSpot({ BTCUSDT_CC: Object.assign({ code: 'BTCUSDT_CC' }, { des: 'BTC/_CCUSDT' }) })
  openTrade()
  expect(navigate).toHaveBeenCalledWith('spotPage', { index: 0, chart: 'BTCUSDT_CC' })
  expect([Panel.visible, Panel.panelType]).toEqual([true, Modal.TYPE_SPOT])
})
