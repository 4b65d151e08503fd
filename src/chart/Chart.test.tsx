/*
 * Drives the chart from both sides: it plays the web page by firing load and message events, and
 * reads what the app posts back. The web view is replaced by a mock that records each posted
 * message in `mockPosted`. All tests share one opened app and its exchange, so orders, trades and
 * saved settings carry over from test to test. Each test first calls `openChart`, which empties
 * the record, renders and fires the load event, and then compares the latest message of a kind.
 */
import { giveTrades } from '@exchange/desks/giveTrades'
import { act, fireEvent, screen } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { useState } from 'react'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { orientation } from '@/platform/orientation'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes, stopClock } from '@/testing/soon'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { Chart } from './Chart'
import type { AppMessage } from './protocol'
import { chartSettings } from './settings/TradingviewStore'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names start with "mock". The array is first touched when a message is posted, long after
 * this line has run.
 */
const mockPosted: AppMessage[] = []
jest.mock('react-native-webview', () => {
  // The factory may not use the file's imports, so it requires React itself.
  const { createElement, useImperativeHandle } = require('react')
  return {
    WebView({ ref, ...props }: { ref: unknown }) {
      // Messages are parsed on arrival, so that tests compare objects and not JSON text.
      useImperativeHandle(ref, () => ({ postMessage: (text: string) => mockPosted.push(JSON.parse(text)) }))
      return createElement('WebView', props)
    },
  }
})

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ isSignedIn: true, page: 'productPage' })
})
afterAll(() => app.end())

const page = () => screen.getByLabelText('Price chart')
/**
 * `JSON.stringify` leaves out an undefined `data`, so `say('openSetting')` sends just the command.
 */
const say = (cmd: string, data?: object) =>
  fireEvent(page(), 'message', { nativeEvent: { data: JSON.stringify({ cmd, data }) } })
/**
 * Gives undefined when no such message was posted since the record was last emptied.
 */
const lastOf = (cmd: string) => mockPosted.filter((message) => message.cmd === cmd).at(-1)?.data

/**
 * Keeps the full screen state that the chart expects its parent to hold.
 */
function MarginChart() {
  const [fullScreen, setFullScreen] = useState(false)
  return (
    <Chart yv={app.launcher.cfd} panel={MarginPanel} fullScreen={fullScreen} setFullScreen={setFullScreen} />
  )
}

/**
 * The product is set before rendering, because a chart without a product renders nothing. A chart
 * of another panel needs its own `setChart` call before this one. The mock page never loads by
 * itself, hence the fired event.
 */
async function openChart(chart = <MarginChart />) {
  mockPosted.length = 0
  MarginPanel.setChart('BTCUSDT')
  const shown = renderScreen(chart, { route: 'productPage' })
  fireEvent(await screen.findByLabelText('Price chart'), 'load')
  await act(answered)
  return shown
}

/**
 * Only product, limit and time matter to the tests; the other terms are fixed. The code must be
 * one that the market knows, or reading `product` throws.
 */
function placeOrder(code: string, limit: number, time?: number) {
  return app.exchange.margin.place(
    app.user,
    {
      product: app.exchange.market.instrument(code)!.product,
      isDemo: false,
      isCross: false,
      isBuy: true,
      isOvernight: true,
      margin: new BigNumber(10),
      lever: new BigNumber(10),
      volume: new BigNumber(1),
      limit: new BigNumber(limit),
      stopProfit: new BigNumber(1),
      stopLoss: new BigNumber(0.5),
    },
    time,
  )
}

it('tells the loaded page of quotes and of another product without reloading it', async () => {
  await openChart()
  const { html } = page().props.source
  // The tick is inside the callback, so every run of it produces a new quote to look for.
  const isQuoted = (symbol: string) =>
    passes(() => {
      app.exchange.tick()
      expect(lastOf('quote')).toMatchObject({ symbol })
    })
  await isQuoted('BTCUSDT')

  // Emptied so that index 0 below is the first message after the switch: the page must hear of the
  // new product before any quote.
  mockPosted.length = 0
  act(() => MarginPanel.setChart('ETHUSDT'))
  await isQuoted('ETHUSDT')
  expect(mockPosted[0]).toEqual({ cmd: 'chart', data: { code: 'ETHUSDT', name: 'ETH/USDT' } })
  expect(page().props.source.html).toBe(html)
})

it('follows five orders and 90 days of trades of its product, also after the app was in the background', async () => {
  await openChart()
  const first = page()
  act(() => {
    app.launcher.close()
    Store.setAppState('background')
  })
  // An order of another product, which must not show up among the five expected below.
  placeOrder('ETHUSDT', 2000)
  // A day has 86,400,000 ms, so one trade lies a day inside the 90 days and the other a day
  // outside. Only `recent` is expected in the history.
  const [recent, old] = [Date.now() - 89 * 86_400_000, Date.now() - 91 * 86_400_000]
  for (const time of [recent, old])
    app.exchange.margin.close(app.user, placeOrder('BTCUSDT', 200_000, time).id, false)
  // Seven orders for a limit of five. `toMatchObject` also compares the length of arrays, so a
  // sixth order would fail the test.
  for (let count = 0; count < 7; count += 1) placeOrder('BTCUSDT', 80_000)
  act(() => {
    app.launcher.reStart()
    Store.setAppState('active')
  })
  // The return has mounted a new web view, which needs a load event of its own before it is sent
  // anything.
  expect(page() === first).toBe(false)
  fireEvent(page(), 'load')
  await passes(() =>
    expect(lastOf('tradeData')).toMatchObject({
      order: Array(5).fill({ price: '80000.0' }),
      history: [{ time: recent }],
    }),
  )
})

// The last number is how many history entries one call of `giveTrades` adds: 1 for spot, 3 for
// perpetual. The charts are functions because the table is built before `beforeAll` has set `app`.
it.each([
  [
    'spot',
    ['BTC', 'BTCUSDT_CC', SpotPanel, 1],
    () => <Chart type="spot" yv={app.launcher.spot} panel={SpotPanel} />,
  ],
  [
    'perpetual',
    ['ETH', 'ETH-USDT', PerpetualPanel, 3],
    () => <Chart type="perpetual" yv={app.launcher.perpetual} panel={PerpetualPanel} />,
  ],
] as const)(
  'adds a %s trade once it is made, and asks for none until then',
  async (kind, [coin, code, panel, made], chart) => {
    const clock = stopClock()
    const pass = async (time: number) => {
      act(() => clock.advanceTimersByTime(time))
      await act(answered)
    }
    panel.setChart(code)
    await openChart(chart())
    await pass(2000)
    // `mock` is read after `mockClear`, which replaces that object; one taken earlier would no
    // longer record.
    const asked = jest.spyOn(app.exchange.faults, 'refusalFor').mockClear().mock
    await pass(10_000)
    expect(asked.calls.filter(([path]) => /order.(history|trade)/.test(path))).toEqual([])
    expect(lastOf('tradeData')).toMatchObject({ history: [] })

    const trade = async () => {
      app.user.spot.add('USDT', 20_000)
      giveTrades(app.exchange, app.user, coin)
      app.session.user!.keepUpdate()
      await pass(1000)
    }
    // The clock stands still, so each attempt must push it on by 100 ms. The empty objects match
    // any entry, which leaves the length as the thing checked.
    const counts = (count: number) =>
      passes(async () => {
        await pass(100)
        expect(lastOf('tradeData')).toMatchObject({ history: Array(count).fill({}) })
      })
    await trade()
    await counts(made)
    // The second trade is made while another page covers the chart. The chart must catch up on
    // return, to 2 entries for spot and 6 for perpetual.
    act(() => navigator.navigate('about'))
    await trade()
    act(() => navigator.goBack())
    // The next page of older trades comes first: its overlay must not drop over a page that is in use.
    expect(Store.loading).toBe(kind === 'spot')
    await counts(2 * made)
    clock.useRealTimers()
    act(() => panel.unsetChart())
  },
)

it('leaves only the full screen at the back key, and returns to portrait', async () => {
  const [sideways, upright] = [
    jest.spyOn(orientation, 'lockLandscape'),
    jest.spyOn(orientation, 'lockPortrait'),
  ]
  const shown = await openChart()
  // Going sideways is asked for by the page, not by the app. The first back press then only ends
  // the full screen, and the second leaves the product page.
  say('setFullScreen', { fullScreen: true })
  expect(page().props.source.html).toContain('<title>TradingViewFull')
  expect([sideways.mock.calls.length, upright.mock.calls.length]).toEqual([1, 0])

  act(() => navigator.goBack())
  expect([shown.currentRoute()?.name, upright.mock.calls.length]).toEqual(['productPage', 1])
  act(() => navigator.goBack())
  expect(shown.currentRoute()?.name).toBe('homeTab')
})

it('stores what the page saves, and a form only when it is confirmed', async () => {
  await openChart()
  say('save', { indicators: ['EMA', 'MACD'], type: '60' })
  // A save without indicators must change nothing: the type is still expected to be 60 at the end.
  say('save', { type: '5' })
  fireEvent(page(), 'message', { nativeEvent: { data: 'no JSON' } })
  say('openSetting')
  fireEvent.press(screen.getByText('SAR'))
  fireEvent.changeText(screen.getByLabelText('Increment'), '3')
  // Reset drops the 3 typed before it, so the increment ends at 0.02. The start typed after it
  // survives, and its comma is shown as a point.
  fireEvent.press(screen.getByText('Reset'))
  fireEvent.changeText(screen.getByLabelText('Start'), '0,0')
  expect(screen.getByDisplayValue('0.0')).toBeTruthy()
  fireEvent.changeText(screen.getByLabelText('Start'), '0.05')
  // Nothing is confirmed yet, so the page still has the old start of 0.02.
  expect(lastOf('setting')).toMatchObject({ layout: ['EMA', 'MACD'], indicators: { SAR: { start: 0.02 } } })

  fireEvent.press(screen.getByText('Confirm'))
  expect(lastOf('setting')).toMatchObject({
    type: '60',
    layout: ['SAR', 'MACD'],
    indicators: { SAR: { start: 0.05, increment: 0.02 } },
  })
  expect(screen.queryByText('SAR')).toBeNull()
})

it('keeps the switches also when the page is left with their sheet open', async () => {
  await openChart()
  say('toggleFeatureSwitch')
  fireEvent.press(screen.getByText('Countdown'))
  act(() => MarginPanel.unsetChart())
  expect(chartSettings().getFeature().chartDisplay.countdown).toBe(true)
  expect(chartSettings().isShowFeature()).toBe(false)
})

it('starts a Flarion chart at the interval of its page, and sends it no trades', async () => {
  const { cfd } = app.launcher
  cfd.game.active()
  await passes(() => expect(cfd.game.list).not.toEqual([]))
  // `index={3}` below selects the interval, which comes out as 240.
  BinaryPanel.setChart(String(cfd.game.list[0]!.uid))
  await openChart(<Chart type="binary" yv={cfd} panel={BinaryPanel} index={3} />)
  expect(page().props.source.html).toContain('"type":"240"')
  expect([lastOf('resolution'), chartSettings().getType(), lastOf('tradeData')]).toEqual([
    { resolution: '240' },
    '240',
    undefined,
  ])
  act(() => BinaryPanel.unsetChart())
})
