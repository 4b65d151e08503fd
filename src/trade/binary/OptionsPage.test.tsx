/*
 * Runs the options page against one opened app and the exchange behind it, which the tests steer
 * directly: they place bets, end rounds, refuse or hold requests and change the product list. What
 * they check is how the page catches up by itself, through polling, retries and reloads on return.
 * Bets and products stay from test to test because the app is shared, while the panels are reset
 * after each one. A test that alters the products therefore has to put them back.
 */
import { useRoute } from '@react-navigation/native'
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import { EMIT_TYPE, emitor } from '@/components/emitor'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { pickProduct } from '@/market/drawer/pickProduct'
import { navigator } from '@/navigation/route/navigator'
import { titleText } from '@/product/title/titlePrice'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { answered, passes, soon } from '@/testing/soon'
import { BinaryPanel } from '../sheet/panels/BinaryPanel'
import { Modal, Panel } from '../sheet/panels/Panel'
import { TimeChart } from './chart/TimeChart'
import { OptionsPage } from './OptionsPage'
import { BinaryPositionList } from './positions/BinaryPositionList'
import { StoreResult } from './result/StoreResult'

// Jest's default of five seconds also covers hooks, and opening the whole app happens in one.
jest.setTimeout(20_000)

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'optionsPage' })
  await soon(() => app.launcher.game.list.length)
})
// The panels are module-wide objects, so an unlocked sheet or a chosen product would carry over
// into the next test.
afterEach(() => {
  BinaryPanel.unsetPanel()
  Panel.lock()
})
afterAll(() => app.end())

/**
 * Reads the parameters from the live route, so a pick that replaces them reaches the page as it
 * would in the app.
 */
const Page = () => <OptionsPage {...routeProps('optionsPage', useRoute().params)} />
const open = (params?: { chart: string; backTab?: number }) =>
  renderScreen(<Page />, { route: 'optionsPage', params })
const title = (name: string) => within(screen.getByTestId('product-title')).findByText(name)
/**
 * A bet is recognised by its stake alone, so each test that places one uses an amount of its own:
 * 77, 11, 12 or 13.
 */
const lists = (amount: number) =>
  app.launcher.game.position.some(({ list }) => list.some((bet) => bet.amount === amount))
/**
 * Goes straight to the exchange, past the page, so the app learns of the bet only by asking.
 */
const bet = (amount: number) =>
  app.exchange.binary.place(app.user, 'BTCUSDT', 1, { amount, buy: true, digits: [] })

it('shows the first product until one is chosen', async () => {
  open()
  await title('BTC-1m')
})

it("lists the rounds with everybody's bets, and the product's limits", async () => {
  bet(77)
  open({ chart: 'BTCUSDT_1' })
  expect(await screen.findByText('100**01')).toBeTruthy()
  await screen.findByText('Buying')
  expect(screen.getAllByText('Closed').length).toBeGreaterThan(0)
  fireEvent.press(screen.getByText('Info'))
  expect([screen.queryByText('Buying'), !!screen.queryByText('500 USDT')]).toEqual([null, true])
})

it('shows the product that its opener has set, not the one of an unlinked sheet', async () => {
  Panel.unlock()
  BinaryPanel.setPanel('BTCUSDT_1')
  // Panel and chart now name different products; opened without parameters, the page must follow
  // the chart and leave the panel alone.
  BinaryPanel.setChart('ETHUSDT_2')
  open()
  await title('ETH-2m')
  expect(BinaryPanel.panel).toBe('BTCUSDT_1')
})

it('follows a pick in its own title, and starts again on the trades', async () => {
  Panel.unlock()
  open({ chart: 'BTCUSDT_1' })
  await title('BTC-1m')
  fireEvent.press(screen.getByText('Info'))
  Panel.setSwitchDrawerSource(Modal.FROM_PAGE_TITLE)
  act(() => pickProduct('binary', 'ETHUSDT_1', 'optionsPage'))
  await title('ETH-1m')
  // The trades are back although Info was pressed, because new parameters change the content's key
  // and mount it anew.
  expect([BinaryPanel.chart, !!screen.queryByText('ID')]).toEqual(['ETHUSDT_1', true])
})

it('goes back to the market tab that it came from, also after a pick in its title', async () => {
  const handleBack = jest.fn()
  const back = emitor(EMIT_TYPE.BACK_TYPE)
  back.on(handleBack)
  open({ chart: 'BTCUSDT_1', backTab: 2 })
  await title('BTC-1m')
  // The pick's parameters carry no tab, so the 2 has to survive in the page's own ref.
  act(() => pickProduct('binary', 'ETHUSDT_2', 'optionsPage'))
  await title('ETH-2m')
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  back.off()
  expect(handleBack.mock.calls).toEqual([[{ backTab: 2 }]])
})

it("polls the user's bets until page and list have both gone, also after the background", async () => {
  const { game } = app.launcher
  // A false page still takes its place among the children, so the list stays mounted when the page
  // goes.
  const shown = (hasPage: boolean) => (
    <>
      {hasPage && <Page />}
      <BinaryPositionList />
    </>
  )
  const page = renderScreen(shown(true), { route: 'optionsPage' })
  page.rerender(shown(false))
  await act(answered)
  bet(11)
  await soon(() => lists(11))

  act(() => Store.setAppState('background'))
  await act(answered)
  bet(12)
  act(() => Store.setAppState('active'))
  await soon(() => lists(12))

  // Spied on only now, so that a call can come only from the unmounting, when the last user of the
  // polling leaves.
  const ended = jest.spyOn(game, 'inactive')
  page.unmount()
  expect(ended).toHaveBeenCalled()
})

it('asks again for ticks and rounds that were lost', async () => {
  app.exchange.faults.refuse('/mkpai/tickers')
  app.exchange.faults.refuse('/api/quiz/issue')
  open({ chart: 'NQ_2' })
  await act(answered)
  expect([TimeChart.isLoading, TimeChart.marketOpen]).toEqual([true, false])
  app.exchange.faults.allow('/mkpai/tickers')
  app.exchange.faults.allow('/api/quiz/issue')
  await passes(() => expect([TimeChart.isLoading, TimeChart.marketOpen]).toEqual([false, true]))
})

it.each([
  ['network', () => networkStatus.setIsConnect(false), () => networkStatus.setIsConnect(true)],
  ['foreground', () => Store.setAppState('background'), () => Store.setAppState('active')],
])('reloads its product when the %s returns, also under candles', async (_, leave, comeBack) => {
  open({ chart: 'BTCUSDT_1' })
  fireEvent.press(screen.getByText('15m'))
  await act(answered)
  // Spying again on a method returns the spy that is already there, so without clearing, the
  // second row could count the first row's reload.
  const loads = jest.spyOn(app.launcher.game.history.BTCUSDT_1!, 'updateHistory').mockClear()
  act(leave)
  act(comeBack)
  // Leaving turns the watched condition false, which reloads nothing; coming back turns it true,
  // which makes exactly one load.
  expect([loads.mock.calls.length, BinaryPanel.chart]).toEqual([1, 'BTCUSDT_1'])
})

it("turns to the next month's contract when the app comes back, and its line with it", async () => {
  open({ chart: 'NQ_2' })
  await passes(() => expect(TimeChart.isLoading).toBe(false))
  await act(answered)
  const beAway = (change: () => void) => {
    act(() => Store.setAppState('background'))
    change()
    act(() => Store.setAppState('active'))
  }
  // Holding the answer keeps the page in its changeover long enough to be observed before the new
  // contract arrives.
  const late = app.exchange.faults.hold('/api/quiz/commodity')
  beAway(() => {
    app.exchange.binary.rollOver('NQ', 'GC2703')
    app.exchange.tick()
  })
  await late.arrived
  await soon(() => TimeChart.isChangeData)
  late.release()
  const gold = Number(app.exchange.market.instrument('GC2703')!.price)
  const prices = () => new Set(TimeChart.line.data.map(({ price }) => price))
  // One single price in the set means that no point of the old contract is left in the line.
  await passes(() => expect(prices()).toEqual(new Set([gold])))
  const isShown = () =>
    passes(() => expect(screen.getByTestId('title-price')).toHaveTextContent(titleText(gold, 2)))
  await isShown()

  // The list may lack it for a while.
  const { products } = app.exchange.binary
  // A copy, because the splices below change the exchange's own array in place.
  const all = [...products]
  beAway(() => products.splice(1))
  await act(() => soon(() => app.launcher.game.list.length < all.length))
  // Replaces the one product left with the full copy, which restores the original order without
  // doubling the first.
  beAway(() => products.splice(0, 1, ...all))
  await isShown()
})

it('announces a result only after the user is back from another screen', async () => {
  open({ chart: 'BTCUSDT_1' })
  await title('BTC-1m')
  bet(13)
  await act(() => StoreResult.getData())
  act(() => navigator.navigate('transferPage'))
  app.exchange.binary.endRound('BTCUSDT', 1)
  await act(() => StoreResult.getData())
  // The store already holds the result as visible, yet the covered page must not draw it over the
  // other screen.
  expect([StoreResult.isVisible, screen.queryByText('View Position')]).toEqual([true, null])
  act(() => navigator.goBack())
  expect(await screen.findByText('View Position')).toBeTruthy()
})
