/*
 * Tests the trade panel's frame: which kind of positions opens, which tabs and heights it gets,
 * and how it hides and returns with the route. The sheets inside are replaced by plain texts, so a
 * test reads the chosen kind from the screen. The tests share one opened app and the global panel
 * stores, so state set by one test carries over unless something resets it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Storage } from '@/core/Storage'
import { RouteContext } from '@/navigation/route/RouteContext'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { demoMode, TradeModeContext } from '../shared/TradeMode'
import { ProductSheetSwitch } from './ProductSheetSwitch'
import { DemoPanel } from './panels/DemoPanel'
import { Modal, Panel } from './panels/Panel'
import { PositionPanel } from './panels/PositionPanel'
import { SheetPosition } from './stores/SheetPosition'
import { SheetPositionPerpetual } from './stores/SheetPositionPerpetual'
import { SheetPositionSpot } from './stores/SheetPositionSpot'
import { TradePanel } from './TradePanel'

// The frame alone: each kind of product tests its own sheets.
jest.mock('./lazySheets', () => {
  // Jest lifts this mock above the imports, so the factory has to load what it needs itself.
  const { Text } = require('react-native')
  // The array index is the panel type, as in the real lookup: type 2 renders "form 2" or
  // "positions 2".
  const named = (name: string) => [0, 1, 2, 3].map((type) => () => <Text>{`${name} ${type}`}</Text>)
  return { orderSheets: named('form'), positionBodies: named('positions') }
})

const { TYPE_MARGIN, TYPE_BINARY, TYPE_SPOT, TYPE_PERPETUAL, FUNC_TRADE, FUNC_POSITION } = Modal

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())

/**
 * Spot has no switch here, which is why one tab remains when the three arguments are false.
 */
function offer(margin: boolean, binary: boolean, perpetual: boolean) {
  RemoteConfig.setMarginEnable(margin)
  RemoteConfig.setBinaryEnable(binary)
  RemoteConfig.setPerpetualEnable(perpetual)
}
// Puts every switch back on, since the table below turns some of them off in the shared config.
beforeEach(() => offer(true, true, true))

/**
 * Sets the stores before rendering, so the first render already has to settle on a kind that is on
 * offer.
 */
function openPositions(type: number) {
  Panel.setVisible(true)
  Panel.setFunction(FUNC_POSITION)
  PositionPanel.setProduct(type)
  renderScreen(<TradePanel />)
}
/**
 * The query form returns an empty list when there are no tabs, where a `get` would throw.
 */
const tabs = () => screen.queryAllByRole('tab')

it('holds the perpetual rows for as long as it is mounted', () => {
  const [start, end] = (['startData', 'endData'] as const).map((name) =>
    jest.spyOn(app.launcher.perpetual, name),
  )
  const page = renderScreen(<TradePanel />)
  // One start under the holder's name and no end yet. The same name must come back on unmount, or
  // the rows would stay held.
  expect([start!.mock.calls, end!.mock.calls]).toEqual([[['perpetual_init']], []])
  page.unmount()
  expect(end!.mock.calls).toEqual([['perpetual_init']])
})

// Each row gives the switches, the kind asked for, the kind expected and the number of tabs. In
// the first, margin is asked for while all three are off, so spot opens with a single tab. In the
// third, margin is off but perpetual is on, and perpetual is preferred to spot.
it.each([
  [[false, false, false], TYPE_MARGIN, TYPE_SPOT, 1],
  [[true, true, false], TYPE_PERPETUAL, TYPE_MARGIN, 3],
  [[false, false, true], TYPE_MARGIN, TYPE_PERPETUAL, 2],
  [[true, true, true], TYPE_BINARY, TYPE_BINARY, 4],
] as const)(
  'with margin, Flarion, perpetual %j it opens kind %d as %d',
  ([margin, binary, perpetual], asked, shown, count) => {
    offer(margin, binary, perpetual)
    openPositions(asked)
    screen.getByText(`positions ${shown}`)
    expect(tabs()).toHaveLength(count)
  },
)

it('tells the sockets which list it shows, and none once it is closed', async () => {
  openPositions(TYPE_MARGIN)
  expect(Storage.positionTab).toBe('MARGIN_POSITION')
  fireEvent.press(screen.getByRole('tab', { name: 'Perp' }))
  // The stored name follows the inner tab too, not just the kind of product.
  act(() => SheetPosition.setPerpetualTabIndex(SheetPosition.PerpetualTabIndex.history))
  expect(Storage.positionTab).toBe('PERP_TRADE_HISTORY')
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  // Closing ends later than the press, so the cleared name has to be waited for.
  await waitFor(() => expect(Storage.positionTab).toBe(''))
  expect([tabs(), Panel.panelType]).toEqual([[], null])
})

it('gives a detail page its height and the place of the tabs, but only for its own kind', () => {
  // The first child of the sliding view is the box that carries the sheet's height.
  const content = () => screen.getByTestId('trade-sheet').props.children[0]
  const look = () => [StyleSheet.flatten(content().props.style).height, tabs().length]
  openPositions(TYPE_SPOT)
  act(() => SheetPositionSpot.setShowDetails(true))
  expect(look()).toEqual([590, 0])
  act(() => PositionPanel.setProduct(TYPE_PERPETUAL))
  // Spot's detail flag is still set at this point. Perpetual must ignore it and show its list at
  // 407 with all four tabs.
  expect(look()).toEqual([407, 4])
  act(() => {
    SheetPositionPerpetual.setShowDetails(true)
    SheetPositionPerpetual.setClose(true)
  })
  expect(look()).toEqual([407, 0])
})

const SwitchAt = ({ route }: { route: string }) => (
  <RouteContext value={{ ...useContext(RouteContext), route }}>
    <ProductSheetSwitch />
  </RouteContext>
)

it('comes back to whoever returns from the transfer page before it has slid out', () => {
  // Stands for the end of the slide: the panel counts as visible until this is called.
  let slideOut = () => {}
  // The mocked form registers no slide of its own, so this one stays in place and the test decides
  // when hiding ends.
  Panel.setAnimateOut((done) => {
    slideOut = done
  })
  Panel.showForm(TYPE_MARGIN)
  const page = renderScreen(<SwitchAt route="productPage" />)
  act(() => {
    // Marks the panel as one to bring back, which the route hook checks on arriving at a page that
    // allows it.
    Panel.setPrevVisible(true)
    Panel.setVisible(false)
  })
  // The return to the product page comes while the panel is still on its way out, so the hook can
  // only start waiting for it to be hidden.
  for (const route of ['transferPage', 'productPage']) page.rerender(<SwitchAt route={route} />)
  act(() => slideOut())
  // Finishing the slide hid the panel, which released the wait: it is shown again and the request
  // is used up.
  expect([Panel.visible, Panel.prevVisible]).toEqual([true, false])
  // The panel outlives this test, so later ones need a slide that ends at once.
  Panel.setAnimateOut((done) => done())
})

it('draws no sheet for real money in the demo', () => {
  DemoPanel.setVisible(true)
  DemoPanel.setFunction(FUNC_TRADE)
  DemoPanel.setProduct(TYPE_MARGIN)
  renderScreen(
    <TradeModeContext value={demoMode}>
      <ProductSheetSwitch />
    </TradeModeContext>,
  )
  screen.getByText(`form ${TYPE_MARGIN}`)
  // The kind changes while the panel stays visible, so the demo check alone must remove the form.
  act(() => DemoPanel.setProduct(TYPE_SPOT))
  expect(screen.queryByText(/^form/)).toBeNull()
  act(() => DemoPanel.setFunction(FUNC_POSITION))
  // Positions are chosen before that check, so they still open for spot. Only one tab is left
  // although every kind is on offer.
  expect(tabs()).toHaveLength(1)
})
