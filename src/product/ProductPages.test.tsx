/*
 * Renders the margin, spot and perpetual pages against a running test exchange, and checks prices,
 * tabs, order books and trades as the user would find them. One app serves all the tests, and the
 * panels are shared stores, so they are reset before each test. A test usually changes something
 * at the exchange or navigates, then polls with `eventually` until the screen or the exchange's
 * list of subscriptions agrees. Those subscriptions also show whether a page lets go of its
 * streams when it is left.
 */
import { LONG, SHORT } from '@exchange/desks/perpetual/Contract'
import { type RouteProp, useRoute } from '@react-navigation/native'
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { DeviceEventEmitter } from 'react-native'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { haptics } from '@/platform/haptics'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { passes as eventually } from '@/testing/soon'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { SymbolMap } from '@/trade/sheet/panels/SymbolMap'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { spotBook } from './book/spotBook'
import type { PageParams } from './frame/usePageFrame'
import { PerpetualPage } from './PerpetualPage'
import { ProductPage } from './ProductPage'
import { SpotPage } from './SpotPage'

// Jest lifts these calls above the imports, so the pages already load with a chart and feeds that
// draw nothing.
jest.mock('@/chart/Chart', () => ({ Chart: () => null }))
jest.mock('@/chart/insight/CoinGlass', () => ({ CoinGlass: () => null }))
jest.mock('@/chart/feeds/FeedTabs', () => ({ FeedTabs: () => null }))
jest.setTimeout(60_000)

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())
beforeEach(() => {
  // The stores outlive a test: a form or product left over from one would change what the next
  // page shows. Tests that need the panel unlocked do that themselves.
  Panel.setVisible(false)
  for (const panel of [MarginPanel, SpotPanel, PerpetualPanel]) panel.unsetPanel()
  Panel.lock()
})

const pages = {
  // `useRoute` gives the present route on each render, so the parameters of a later navigation
  // reach a page that is already mounted.
  productPage: () => <ProductPage route={useRoute<Route<'productPage'>>()} />,
  spotPage: () => <SpotPage route={useRoute<Route<'spotPage'>>()} />,
  perpetualPage: () => <PerpetualPage route={useRoute<Route<'perpetualPage'>>()} />,
}
type Route<Name extends string> = RouteProp<Record<Name, PageParams>, Name>

function open(route: keyof typeof pages, params: PageParams) {
  const Page = pages[route]
  const page = renderScreen(<Page />, { route, params })
  // Every frame counts here: the market moves only a few times.
  Storage.setIsPageChange(false)
  Storage.setSocketMessageSkipCountNumber(0)
  return page
}
const instrument = (code: string) => app.exchange.market.instrument(code)!
/**
 * The codes whose chart stream the exchange is asked for, over all subscriptions. An empty list
 * means that nothing is followed any more.
 */
const followed = () => app.exchange.quotes.subscriptions.flatMap(({ charts }) => charts)
/**
 * "89,000.0" gives 89000. A missing text gives 0.
 */
const numberOf = (text = '') => Number(text.replaceAll(',', ''))
const titlePrice = () => numberOf(screen.getByTestId('title-price').props.children)
const tab = (name: string) => screen.getByRole('tab', { name })
const level = (name: string | RegExp) => screen.getByLabelText(name)
const labels = (pattern: RegExp) =>
  screen.queryAllByLabelText(pattern).map(({ props }) => String(props.accessibilityLabel))
/**
 * "Bid " and "Ask " are both four characters long. Of the rest only the first two fields count,
 * price and amount: "Bid 2,931.5; 7; Your order" gives [2931.5, 7].
 */
const shownLevels = (side: 'Bid' | 'Ask') =>
  labels(new RegExp(`^${side} \\d`)).map((label) => label.slice(4).split('; ').slice(0, 2).map(numberOf))

/**
 * The price is set for the asset, but only the instrument named here is published.
 */
function move(code: string, price: number) {
  app.exchange.market.setPrice(instrument(code).product.asset, price)
  app.exchange.quotes.publish([instrument(code)], Date.now())
}

/** The exchange's own levels, merged by a step: bids down, asks up. */
function trueLevels(code: string, side: 'bids' | 'asks', step: string) {
  // A map keeps the order in which its keys came, so the merged levels stay in the order of the
  // exchange's own. The sums are big numbers, as plain ones would gather rounding errors.
  const sums = new Map<number, BigNumber>()
  for (const [price, amount] of instrument(code).levels(side)) {
    const steps = new BigNumber(price).div(step)
    // Merging never makes a price look better than it is. With a step of 0.1, a bid at 2931.57 is
    // 29315.7 steps and counts at 2931.5, while an ask at that price counts at 2931.6.
    const way = side === 'bids' ? BigNumber.ROUND_FLOOR : BigNumber.ROUND_CEIL
    const bucket = steps.integerValue(way).times(step).toNumber()
    sums.set(bucket, new BigNumber(amount).plus(sums.get(bucket) ?? 0))
  }
  return [...sums].slice(0, 20)
}

describe('title and quote block', () => {
  it.each([
    ['productPage', 'LTCUSDT', 90.25],
    ['spotPage', 'LINKUSDT_CC', 15.125],
  ] as const)(
    'follow the rows that the page holds itself, also after the background (%#)',
    async (route, code, price) => {
      // Looks at the quote rows, which are subscribed to separately from the charts in `followed`.
      const isHeld = () => app.exchange.quotes.subscriptions.some(({ rows }) => rows.includes(code))
      open(route, { chart: code })
      // The rows must be given up in the background and asked for again afterwards. Waiting for
      // both steps makes sure that the prices below arrive through the new subscription.
      act(() => Store.setAppState('background'))
      await eventually(() => expect(isHeld()).toBe(false))
      act(() => Store.setAppState('active'))
      await eventually(() => expect(isHeld()).toBe(true))
      // The prices rise, such as 90.25, 91.25 and 92.25, so each must also become the day's high.
      // Several in a row show that the stream goes on after its first quote.
      for (const next of [price, price + 1, price + 2]) {
        move(code, next)
        await eventually(() => expect(titlePrice()).toBe(next))
        expect(within(screen.getByLabelText('24h High')).getByText(String(next))).toBeTruthy()
      }
      screen.unmount()
      await eventually(() => expect([isHeld(), followed()]).toEqual([false, []]))
    },
  )

  it('never shows the price of the product before, for one that has no quote row', async () => {
    SymbolMap.setCode('LTCUSDT')
    open('productPage', { chart: 'EURUSD' })
    // The earlier product is still in the shared store here, so a title that took its price from
    // there would show that of LTCUSDT.
    expect(SymbolMap.data.code).toBe('LTCUSDT')
    await eventually(() => expect(titlePrice()).toBe(Number(instrument('EURUSD').price)))
  })
})

it('opens the live markets from the title of a live page, also after demo trading', () => {
  Store.setIsDemo(true)
  open('spotPage', { chart: 'ETHUSDT_CC' })
  fireEvent.press(within(screen.getByTestId('product-title')).getByRole('button', { name: /^ETH/ }))
  // One press has to do both: end demo trading and open the drawer.
  expect([Store.isDemo, navigator.isDrawerOpen('TradeDrawer')]).toEqual([false, true])
})

describe('focus', () => {
  it('keeps the holds of a page that replaces another of its kind', async () => {
    open('perpetualPage', { chart: 'BTC-USDT' })
    const marks = () => app.exchange.messages.subscriptions.flatMap(({ symbols }) => symbols)
    const endInfo = jest.spyOn(app.launcher.perpetual, 'endInfo')
    act(() => navigator.replace('perpetualPage', { chart: 'SOL-USDT' }))
    // The replaced page may stay mounted but hidden for a while. Counting hidden elements too
    // means that the wait ends only when it is gone and its clean-up has run.
    await eventually(() =>
      expect(screen.getAllByTestId('product-title', { includeHiddenElements: true })).toHaveLength(1),
    )
    await eventually(() => expect(followed()).toEqual(['SOL-USDT']))
    // The old page cleans up after the new one has set itself up. These values would be lost if it
    // cleared what its successor holds.
    expect([PerpetualPanel.chart, PerpetualPanel.isInPerpetualChartView]).toEqual(['SOL-USDT', true])
    expect(SheetPosition.marginChartScrollRef).not.toBeNull()
    await eventually(() => expect(marks()).not.toEqual([]))

    // Forgets the calls made during the replacement, so that the check below counts only what
    // leaving the last page causes: exactly one.
    endInfo.mockClear()
    act(() => navigator.navigate('navPage'))
    await eventually(() => expect(followed()).toEqual([]))
    expect(endInfo.mock.calls).toEqual([['perpetual_product']])
  })

  it('does not reapply old parameters when the user comes back, but applies those of a new navigation', () => {
    Panel.unlock()
    Panel.showForm(Modal.TYPE_MARGIN)
    open('productPage', { panel: 'BTCUSDT' })
    act(() => MarginPanel.setPanel('SOLUSDT'))
    act(() => MarginPanel.setChart('ETHUSDT'))
    // An open order form stays over this page.
    act(() => navigator.navigate('currencyPage', { coin: 'BTC' }))
    // A page that has lost the focus gives up its chart, though it stays mounted under the new
    // one.
    expect(MarginPanel.chart).toBeNull()
    act(() => navigator.goBack())
    // The route still says BTCUSDT. What was chosen on the page since then must win over it.
    expect([MarginPanel.chart, MarginPanel.panel]).toEqual(['ETHUSDT', 'SOLUSDT'])
    // These parameters equal the first ones, so comparing them by value wouldn't reveal the new
    // navigation.
    act(() => navigator.navigate('productPage', { panel: 'BTCUSDT' }))
    expect([MarginPanel.chart, MarginPanel.panel]).toEqual(['BTCUSDT', 'BTCUSDT'])
  })

  it("frees the quote stream of a price alert's coin, so that the order form gets one", async () => {
    Panel.setProduct(2)
    MarginPanel.setChart('SOLUSDT')
    // No page is open yet: the chart set in the store is enough to start this stream.
    await eventually(() => expect(followed()).toEqual(['SOLUSDT']))
    open('spotPage', { chart: 'ETHUSDT_CC' })
    // The list must match exactly, so it isn't enough that the new stream has been added: the old
    // one has to be gone.
    await eventually(() => expect(followed()).toEqual(['ETHUSDT_CC']))
  })

  it('takes a linked order form away from another kind, and tells the market tab the way back', () => {
    SpotPanel.setPanel('ETHUSDT_CC')
    Panel.setProduct(2)
    const onBack = jest.fn()
    const listener = DeviceEventEmitter.addListener('back_type', onBack)
    // Zero is a valid tab here and must not be taken for a missing one on the way to the listener.
    open('productPage', { chart: 'BTCUSDT', backTab: 0 })
    expect([SpotPanel.panel, SpotPanel.chart, Panel.panelType]).toEqual([null, null, 0])
    fireEvent.press(screen.getByRole('button', { name: 'Back' }))
    expect(onBack.mock.calls).toEqual([[{ backTab: 0 }]])
    listener.remove()
  })
})

it('has a Data tab for coins only, and keeps the tab as a position', () => {
  const selected = () => screen.getByRole('tab', { selected: true })
  open('productPage', { chart: 'GC2703' })
  expect(screen.getAllByRole('tab')).toHaveLength(2)
  fireEvent.press(tab('Feed'))
  // The selection is kept by position. Feed is the second of two tabs for GC2703; with Data in
  // front, the second is Info.
  act(() => MarginPanel.setChart('BTCUSDT'))
  expect(selected()).toHaveTextContent('Info')
  fireEvent.press(tab('Feed'))
  // Leaving the page and coming back must not reset the position.
  act(() => navigator.navigate('navPage'))
  act(() => navigator.goBack())
  expect(selected()).toHaveTextContent('Feed')
  // Feed was third for the coin, and this product has no third tab, so the selection falls back to
  // Info.
  act(() => MarginPanel.setChart('GC2703'))
  expect(selected()).toHaveTextContent('Info')
})

describe('order book', () => {
  it("is the exchange's at every price step", async () => {
    const code = 'ETHUSDT_CC'
    open('spotPage', { chart: code, index: 0 })
    await eventually(() => expect(shownLevels('Bid')).toHaveLength(20))
    move(code, 2931.7)
    expect(Spot.depthGroups).toHaveLength(3)
    for (const step of Spot.depthGroups) {
      act(() => Spot.setGroup(step))
      // Worked out anew at each try of `eventually`, so the screen is compared with the exchange's
      // present levels and not with those of an earlier moment.
      const wanted = (side: 'bids' | 'asks') =>
        trueLevels(code, side, step).map(([price, sum]) => [price, sum.toNumber()])
      await eventually(() =>
        expect([shownLevels('Bid'), shownLevels('Ask')]).toEqual([wanted('bids'), wanted('asks')]),
      )
    }
  })

  it("doesn't show the levels of an earlier visit as live", async () => {
    const code = 'ETHUSDT_CC'
    open('spotPage', { chart: code, index: 0 })
    await eventually(() => expect(shownLevels('Bid')).toHaveLength(20))
    act(() => navigator.navigate('navPage'))
    // The stream has to end before the price moves. Otherwise the page could still receive the new
    // levels, and there would be no old ones to tell apart.
    await eventually(() => expect(followed()).toEqual([]))
    move(code, 3300)
    act(() => navigator.goBack())
    // Checked without waiting: right after the return the book must be empty, until fresh levels
    // arrive. A first bid above 3200 can then only come from after the move to 3300.
    expect(shownLevels('Bid')).toEqual([])
    await eventually(() => expect(shownLevels('Bid')[0]?.[0]).toBeGreaterThan(3200))
  })

  it('draws only the level again that has changed', async () => {
    const code = 'DOTUSDT_CC'
    open('spotPage', { chart: code, index: 0 })
    await eventually(() => expect(shownLevels('Bid')).toHaveLength(20))
    // Spied on only after the first twenty levels are drawn, so that it records nothing but later
    // drawing.
    const drawn = jest.spyOn(spotBook, 'amountText')
    const [price] = shownLevels('Bid')[5]!
    // Goes straight into the app's depth store, past the exchange: the sixth bid keeps its price
    // and gets the amount 7. A second entry in the calls below would mean that an unchanged level
    // was drawn too.
    app.launcher.spot.trade.depth[code]!.update('one change', { bids: [[price, 7]] })
    await eventually(() => expect(shownLevels('Bid')[5]).toEqual([price, 7]))
    expect(drawn.mock.calls.map(([index, side]) => [side, index])).toEqual([['bid', 5]])
  })

  it('shows contracts as their value or as coins, and marks the levels that hold orders of this contract', async () => {
    const code = 'ETH-USDT'
    const { perpetual } = app.exchange
    perpetual.account(app.user).isAccepted = true
    // Opens an order of one contract directly at the exchange, without the app's order form.
    const place = (symbol: string, side: typeof LONG | typeof SHORT, price: number) =>
      perpetual.open(perpetual.account(app.user), perpetual.contract(symbol), {
        side,
        volume: new BigNumber(1),
        price: new BigNumber(price),
        attached: [],
      })
    open('perpetualPage', { chart: code, index: 0 })
    await eventually(() => expect(shownLevels('Bid')).toHaveLength(20))
    const { factor } = perpetual.contract(code)
    const bids = trueLevels(code, 'bids', '0.01')
    // The exchange counts in contracts. The factor turns them into coins, and the price turns
    // those into value: with a factor of 0.01, 3 contracts at 2,900 are 0.03 ETH, or 87 USDT.
    expect(shownLevels('Bid')).toEqual(
      bids.map(([price, sum]) => [price, sum.times(factor).times(price).toNumber()]),
    )
    fireEvent.press(screen.getByRole('button', { name: 'Select unit: USDT' }))
    fireEvent.press(screen.getByRole('radio', { name: 'ETH' }))
    expect(shownLevels('Bid')).toEqual(bids.map(([price, sum]) => [price, sum.times(factor).toNumber()]))

    act(() => Perpetual.setGroup('0.1'))
    const [bid, ask] = [shownLevels('Bid')[2]![0]!, shownLevels('Ask')[2]![0]!]
    // Both orders lie inside a merged level, not on its price: 2931.55 is rounded down to the bid
    // 2931.5, and an ask is rounded up in the same way. `toFixed` removes the binary remainder of
    // the sum.
    place(code, LONG, Number((bid + 0.05).toFixed(2)))
    place(code, SHORT, Number((ask - 0.05).toFixed(2)))
    // Brings LTC close to the price of ETH, so that an order of the other contract can stand at a
    // price which this book shows.
    move('LTC-USDT', 2940)
    place('LTC-USDT', LONG, shownLevels('Bid')[4]![0]!)
    act(() => app.launcher.perpetual.updateOrderAndRealTime())
    // The app must know all three orders before the marks are read; otherwise the missing third
    // mark would prove nothing.
    await eventually(() => expect(app.launcher.perpetual.order.data).toHaveLength(3))
    const marked = labels(/Your order$/).map((label) => numberOf(label.slice(4).split(';')[0]))
    expect(marked).toEqual([bid, ask])
  })

  it('puts a tapped price into the limit order of the same product, and into no other', async () => {
    const { LIMIT, MARKET } = PERPETURL.ORDER_TYPES
    // The haptic tap serves as the sign that a price was taken.
    const tapped = jest.spyOn(haptics, 'tap').mockResolvedValue()
    const deal = app.launcher.perpetual.deal['SOL-USDT']!
    Panel.unlock()
    open('perpetualPage', { chart: 'SOL-USDT', index: 0 })
    await eventually(() => expect(shownLevels('Ask')).toHaveLength(20))
    // Returns the running total of taps, not those of this call. Hence the first three results
    // stay at 0 and the last is 1.
    const tapWith = (panel: string, body: number, orderType: number) => {
      act(() => {
        PerpetualPanel.setPanel(panel)
        PerpetualPanel.setPanelFunction(body)
        deal.setOrderType(orderType)
      })
      fireEvent.press(level(labels(/^Ask/)[3]!))
      return tapped.mock.calls.length
    }
    const { PANEL_TRADE, PANEL_CONFIRM } = TicketPanel
    // Each of these three breaks a single condition: another product in the panel, a panel that
    // shows the confirmation, and a market order, which has no price to fill in.
    expect(tapWith('BTC-USDT', PANEL_TRADE, LIMIT)).toBe(0)
    expect(tapWith('SOL-USDT', PANEL_CONFIRM, LIMIT)).toBe(0)
    expect(tapWith('SOL-USDT', PANEL_TRADE, MARKET)).toBe(0)
    expect(tapWith('SOL-USDT', PANEL_TRADE, LIMIT)).toBe(1)
    const [price] = shownLevels('Ask')[3]!
    // The input holds text with two decimals, so a price of 150.5 has to appear there as "150.50".
    expect([Number(deal.limitPrice), deal.input.price]).toEqual([price, price!.toFixed(2)])
  })
})

it('lists the trades of a contract in coins, the newest first', async () => {
  const code = 'BTC-USDT'
  open('perpetualPage', { chart: code, index: 1 })
  // The contract has to be followed before the price moves, as the trades are expected through
  // this stream.
  await eventually(() => expect(followed()).toEqual([code]))
  // The throttle of every page drops each second quote, but no trade.
  Storage.setSocketMessageSkipCountNumber(1)
  move(code, 91000)
  move(code, 92000)
  move(code, 89000)
  // The last trade belongs to the move to 89,000. Its size is in contracts, so 25 of them must
  // read 0.025 in the list.
  const size = new BigNumber(instrument(code).lastTrade!.size).times('0.001').toFixed(3)
  // The order is the reverse of the moves. The fall to 89,000 counts as a sale, the rises before
  // it as purchases.
  await eventually(() =>
    expect(screen.getByTestId('recent-trades')).toHaveTextContent(
      new RegExp(`Sell89,000.0${size}[\\d:]+Buy92,000.0[\\d.:]+Buy91,000.0`),
    ),
  )
})
