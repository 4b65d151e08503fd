/*
 * Checks where a picked product ends up: in the open order sheet, or on a page. The tests run on a
 * started margin app, while the navigator is mocked and its calls are written to `opened`.
 */
import { navigator } from '@/navigation/route/navigator'
import { soon } from '@/testing/soon'
import { startMargin } from '@/testing/startMargin'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { pickProduct } from './pickProduct'

const { PANEL_TRADE: orderForm, PANEL_CONFIRM: question } = TicketPanel
const { FROM_PAGE_TITLE: pageTitle, FROM_ORDER_SHEET: orderSheet } = Modal

let app: Awaited<ReturnType<typeof startMargin>>
beforeAll(async () => {
  app = await startMargin()
  // The tests look up three symbols in the index, so they wait until the store holds more than
  // three products.
  await soon(() => Object.keys(app.cfd.trade.store).length > 3)
})
afterAll(() => app.exchange.stop())

const opened: string[] = []
beforeEach(() => {
  opened.length = 0
  // "over" stands for a page put on top with `navigate`, "instead" for one that takes the present
  // page's place with `replace`.
  jest.spyOn(navigator, 'navigate').mockImplementation((name) => opened.push(`over: ${name}`))
  jest.spyOn(navigator, 'replace').mockImplementation((name) => opened.push(`instead: ${name}`))
  Panel.setProduct(Modal.TYPE_MARGIN)
  Panel.setVisible(true)
})

it('changes the order sheet that asked, in place, and cancels its confirmation for the old product', () => {
  const [btc, eth] = ['BTCUSDT', 'ETHUSDT'].map((name) => app.cfd.trade.Index[name]!) as [string, string]
  Panel.unlock()
  Panel.setSwitchDrawerSource(orderSheet)
  MarginPanel.setChart(btc)
  MarginPanel.setPanel(btc)
  MarginPanel.setPanelFunction(question)
  pickProduct('margin', eth, 'productPage')
  expect([MarginPanel.chart, MarginPanel.panel, MarginPanel.panelFunction]).toEqual([btc, eth, orderForm])

  // BTC is still the chart's product, so this pick takes the early return: the form goes back to
  // BTC and no page opens.
  pickProduct('margin', btc, 'productPage')
  expect([MarginPanel.panel, opened]).toEqual([btc, []])
})

// A locked panel opens a page even when the order sheet asked. The last row replaces `spotPage`,
// since that is another product's page.
it.each([
  [orderSheet, true, 'home', 'over: productPage'],
  [pageTitle, false, 'productPage', 'over: productPage'],
  [pageTitle, false, 'spotPage', 'instead: productPage'],
])('opened from %s, linked %s, over %s, goes %s', (source, isLinked, route, expected) => {
  if (isLinked) Panel.lock()
  else Panel.unlock()
  Panel.setSwitchDrawerSource(source)
  pickProduct('margin', app.cfd.trade.Index.SOLUSDT!, route)
  expect(opened).toEqual([expected])
})
