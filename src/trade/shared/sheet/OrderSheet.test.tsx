/*
 * Renders the margin order sheet with its real header, footer and confirm page, and checks its
 * slide, its tap shield, its bodies and the sending of an order. The panels are stores that
 * outlive a render, and one app serves the whole run, so what a test leaves in them is there for
 * the next one. `open` prepares the stores and renders; the tests then steer by the panel
 * function: 1 is the form, 2 the confirm page and 3 the settings.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { when } from 'mobx'
import { DeviceEventEmitter } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { QuoteFilter } from '@/core/sockets/QuoteFilter'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { soon } from '@/testing/soon'
import { Modal, Panel } from '../../sheet/panels/Panel'
import { PositionPanel } from '../../sheet/panels/PositionPanel'
import { SettingIndex, SheetSettings } from '../../sheet/stores/SheetSettings'
import { demoMode, liveMode, TradeModeContext } from '../TradeMode'
import { ConfirmPage } from './ConfirmPage'
import { OrderFooter } from './OrderFooter'
import { OrderHeader } from './OrderHeader'
import { OrderSheet } from './OrderSheet'
import { sheetEdge } from './sheetEdge'

const { MarginPanel } = liveMode
/**
 * Until a test gives it a return value it returns undefined, which counts as an order that could
 * not be sent.
 */
const send = jest.fn<Promise<void>, []>()
const order = { price: 1, amount: 1, send, reload() {}, empty() {} }
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })))
const openConfirm = () => act(() => MarginPanel.setPanelFunction(2))

/**
 * The stores are set before the render, so that the sheet mounts already visible and on BTCUSDT.
 * The panel function is left as it is, which lets a test choose the body beforehand.
 */
function open(mode = liveMode) {
  mode.Panel.setProduct(Modal.TYPE_MARGIN)
  mode.Panel.setFunction(Modal.FUNC_TRADE)
  mode.Panel.setVisible(true)
  mode.MarginPanel.setPanel('BTCUSDT')
  const form = (
    <>
      <OrderHeader kind="margin" pair="BTC/USDT" />
      <OrderFooter kind="margin" isBuy onSide={() => {}} />
    </>
  )
  const confirm = (
    <ConfirmPage kind="margin" isBuy prepareOrder={() => order}>
      {null}
    </ConfirmPage>
  )
  const heights = { form: 308, confirm: 330, settings: 460 }
  return renderScreen(
    <TradeModeContext value={mode}>
      <OrderSheet kind="margin" heights={heights} form={form} confirm={confirm} settings={null} />
    </TradeModeContext>,
  )
}

let app: OpenApp
// Some tests switch the panel to ETHUSDT, so they wait for the engine to hold it.
beforeAll(async () => {
  app = await openApp()
  await soon(() => liveMode.engine.trade.store.ETHUSDT)
})
afterAll(() => app.end())

it('gets its prices over a list of the other channel, as long as it is in view', () => {
  const filter = new QuoteFilter('qts')
  // Only the last of forty answers counts, so what the filter says to the first ones makes no
  // difference.
  const getsPrices = () => Array.from({ length: 40 }, () => filter.passes(null)).at(-1)
  // Kept to be put back at the end, as `Storage` is shared with the other tests.
  const [page, tab] = [Storage.getCurrentPage(), Storage.getMarketTab()]
  open()
  Storage.setCurrentPage('marketTab')
  Storage.setMarketTab(4)
  expect(getsPrices()).toBe(true)
  screen.unmount()
  expect(getsPrices()).toBe(false)
  Storage.setCurrentPage(page)
  Storage.setMarketTab(tab)
})

it('leaves the confirm page when the product changes, and when the sheet closes', () => {
  open()
  openConfirm()
  act(() => MarginPanel.setPanel('ETHUSDT'))
  expect(screen.queryByText('Confirm')).toBeNull()
  // This time no product change leads back to the form: the unmount has to do it, and the store
  // shows that it did.
  openConfirm()
  screen.unmount()
  expect(MarginPanel.panelFunction).toBe(1)
})

const isCovered = () =>
  screen.UNSAFE_getAllByType(DoubleTapShield).some(({ children }) => children.length > 0)

it('rests for a moment when it comes up, and again with its confirm page', async () => {
  open()
  expect(isCovered()).toBe(true)
  await waitFor(() => expect(isCovered()).toBe(false))
  openConfirm()
  expect(isCovered()).toBe(true)
  screen.unmount()
})

it('rests when it has followed the page to another product: its figures are unread', async () => {
  open()
  await waitFor(() => expect(isCovered()).toBe(false))
  act(() => MarginPanel.setPanel('ETHUSDT'))
  expect(isCovered()).toBe(true)
  screen.unmount()
})

it('takes no taps while it slides out: what passes under the finger was not meant', async () => {
  open()
  act(() => Panel.setVisible(false))
  fireEvent.press(screen.getByRole('button', { name: 'Settings' }))
  // The panel is hidden only when the slide ends, so it is still visible here. The function is
  // still 1, so the press on Settings did nothing.
  expect([Panel.visible, MarginPanel.panelFunction]).toEqual([true, 1])
  screen.unmount()
})

it('counts as closed while it slides out, also when it changes its height, such as with the keyboard', () => {
  open()
  expect(sheetEdge.top).toBeDefined()
  act(() => Panel.setVisible(false))
  // The form is 308 high and the confirm page 330, so this changes the height in the middle of the
  // slide.
  openConfirm()
  expect(sheetEdge.top).toBeUndefined()
  screen.unmount()
})

it('is open again for whoever comes back in the moment in which it is hidden', async () => {
  open()
  await waitFor(() => expect(isCovered()).toBe(false))
  act(() => Panel.setVisible(false))
  // `when` reacts as soon as the panel turns hidden, which reopens it at the very end of the
  // slide.
  when(
    () => !Panel.visible,
    () => Panel.setVisible(true),
  )
  await waitFor(() => expect(sheetEdge.top).toBeDefined())
  // The tap may have been meant for the page.
  expect(isCovered()).toBe(true)
  await press('Settings')
  expect(MarginPanel.panelFunction).toBe(3)
  screen.unmount()
})

it('comes back on its own settings after another kind has shown its own', () => {
  MarginPanel.setPanelFunction(3)
  // Sets the two stores at odds: the margin panel asks for its settings while the tab is that of
  // spot. Mounting has to bring the tab into line.
  SheetSettings.setTabIndex(SettingIndex.SPOT)
  open().unmount()
  expect(SheetSettings.tabIndex).toBe(SettingIndex.CONTRACT)
  // An unmount leads back to the form only from the confirm page, so the settings have to be left
  // by hand.
  MarginPanel.setPanelFunction(1)
})

it('sends one order at a time, also from a sheet that was opened again', async () => {
  let answer = () => {}
  // The promise stays open through both rounds, so the first press holds the guard and the other
  // three must be dropped.
  send.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  for (const _opening of [1, 2]) {
    open()
    openConfirm()
    await press('Confirm')
    await press('Confirm')
    screen.unmount()
  }
  answer()
  expect(send).toHaveBeenCalledTimes(1)
})

it('hides the panel when the slide has ended, or when the sheet unmounts earlier', async () => {
  open()
  await press('Close')
  expect(Panel.visible).toBe(true)
  await waitFor(() => expect(Panel.visible).toBe(false))
  // In this second round the sheet unmounts before its slide can end, so the unmount itself has to
  // hide the panel.
  act(() => Panel.setVisible(true))
  act(() => Panel.setVisible(false))
  screen.unmount()
  expect(Panel.visible).toBe(false)
})

it('goes back from the confirm page to the form, and then closes, while the page below stays', async () => {
  const page = open()
  // React Native's `BackHandler` listens for this event, so emitting it acts as the Android back
  // button.
  const goBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'))
  const route = page.currentRoute()?.key
  openConfirm()
  await goBack()
  expect([MarginPanel.panelFunction, Panel.visible]).toEqual([1, true])
  await goBack()
  await waitFor(() => expect(Panel.visible).toBe(false))
  // The same route key shows that neither press reached the navigation.
  expect(page.currentRoute()?.key).toBe(route)
})

it('works on the demo stores alone in demo mode', async () => {
  // Gives the live stores known values, so that a demo press that changed them would show up
  // below.
  Panel.setFunction(Modal.FUNC_TRADE)
  PositionPanel.setProduct(Modal.TYPE_SPOT)
  open(demoMode)
  screen.getByText('Demo')
  expect(screen.queryByText('Alerts')).toBeNull()
  await press('Position')
  expect([demoMode.Panel.funcType, Panel.funcType]).toEqual([Modal.FUNC_POSITION, Modal.FUNC_TRADE])
  expect(PositionPanel.panelType).toBe(Modal.TYPE_SPOT)
})

it('leaves the confirm page when the session ends', async () => {
  const page = open()
  openConfirm()
  // The sheet watches the login and returns to its form, whose footer then offers only the login
  // button.
  act(() => Store.setLogin(false))
  expect(screen.queryByText('Confirm')).toBeNull()
  await press('Log in')
  expect(page.currentRoute()?.name).toBe('loginPage')
})
