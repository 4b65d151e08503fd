/*
 * Checks what CoinGlass shows while requests fail, arrive late or succeed, switching the coin
 * through MarginPanel. One app serves both tests, and their order matters: the list of coins is
 * refused from the start, and the first test allows it, which the second relies on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { CoinGlass } from './CoinGlass'

// A plain host element takes the chart's place and keeps its accessibility label, by which
// charts() finds it.
jest.mock('@/components/charts/Echart', () => ({ Echart: 'Echart' }))

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ prepare: ({ faults }) => faults.refuse('liquidationHistory/list') })
})
afterAll(() => app.end())

const charts = () => screen.queryAllByLabelText(/Chart|Ratio/)
const show = (code: string) => act(() => MarginPanel.setChart(code))

const pressAll = async (name: string) => {
  // Each part that failed offers its own button, so all of them are pressed before waiting.
  for (const button of screen.getAllByText(name)) fireEvent.press(button)
  await act(answered)
}

it('says that a coin has no statistics only when that is known', async () => {
  renderScreen(<CoinGlass />)
  show('BTCUSDT')
  await act(answered)
  // While the list of coins has failed, nobody can tell whether the coin is covered, so the notice
  // must not show.
  expect(screen.queryByText(/^No graph data/)).toBeNull()
  app.exchange.faults.allow('liquidationHistory/list')
  await pressAll('Try again')
  expect(charts()).toHaveLength(2)
  show('AAPL')
  expect(screen.getByText(/^No graph data/)).toBeTruthy()
})

it('never shows the figures of the coin before', async () => {
  renderScreen(<CoinGlass />)
  show('BTCUSDT')
  await act(answered)
  expect(screen.getAllByText(/^\$[\d,]+\.\d+$/)).toHaveLength(4)
  expect(charts()).toHaveLength(2)

  app.exchange.faults.refuse('liquidationHistory/ratio')
  fireEvent.press(screen.getByText('1H'))
  fireEvent.press(screen.getByText('12H'))
  await act(answered)
  // A refused ratio for another interval must not take away the charts of the same coin.
  expect(charts()).toHaveLength(2)

  // Holds back an answer for SOL until ETH is selected. Waiting for its arrival makes sure that
  // the request is under way before the coin changes.
  const late = app.exchange.faults.hold('liquidationHistory/exchange')
  show('SOLUSDT')
  await late.arrived
  app.exchange.faults.refuse('liquidationHistory')
  show('ETHUSDT')
  late.release()
  await act(answered)
  // Four dashes and no chart mean that neither the figures of BTC nor the late ones of SOL appear
  // under ETH.
  expect(screen.getAllByText('$-')).toHaveLength(4)
  expect(charts()).toHaveLength(0)

  for (const path of ['liquidationHistory', 'liquidationHistory/ratio']) app.exchange.faults.allow(path)
  await pressAll('Try again')
  expect(charts()).toHaveLength(2)
})
