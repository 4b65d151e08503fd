/*
 * Runs the four order forms against one simulated exchange whose answer to the order is held back.
 * One set of tests leaves the sheet by its cross or by Back during the wait; the other tries the
 * form's entries and expects no change until the answer is in. sendFrom brings a form to that
 * waiting state and returns the hold, and releasing it lets the answer through. The app and the
 * panel stores are shared, so each test lets its answer finish and sendFrom sets the starting
 * state anew.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { DeviceEventEmitter, TextInput } from 'react-native'
import { apiPaths } from '@/core/net/apiPaths'
import { perpetualBook } from '@/product/book/perpetualBook'
import { spotBook } from '@/product/book/spotBook'
import { syncLimitPrice } from '@/product/book/syncLimitPrice'
import { press, type } from '@/testing/marginSheet'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes, soon } from '@/testing/soon'
import { SheetOptions, UP } from './binary/SheetOptions'
import { BinaryTradeSheet } from './binary/sheet/BinaryTradeSheet'
import { MarginTradeSheet } from './margin/order/MarginTradeSheet'
import { PerpetualTradeSheet } from './perpetual/PerpetualTradeSheet'
import { BinaryPanel } from './sheet/panels/BinaryPanel'
import { MarginPanel } from './sheet/panels/MarginPanel'
import { Modal, Panel } from './sheet/panels/Panel'
import { PerpetualPanel } from './sheet/panels/PerpetualPanel'
import type { ProductPanel } from './sheet/panels/ProductPanel'
import { SpotPanel } from './sheet/panels/SpotPanel'
import { SheetSettings } from './sheet/stores/SheetSettings'
import { SpotTradeSheet } from './spot/order/SpotTradeSheet'

/**
 * With these settings off, a press on the order button sends at once instead of opening a confirm
 * page.
 */
const questions = ['confirmPlace', 'gameConfirm', 'spotConfirmPlace', 'perpetualConfirmPlace']

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'productPage' })
  const { exchange, user, launcher, session } = app
  exchange.perpetual.account(user).isAccepted = true
  await launcher.perpetual.updateAgreement()
  // Products arrive after the app has opened, and without them the forms would have nothing to
  // order.
  await soon(() => launcher.cfd.trade.store.SOLUSDT && launcher.game.list.length)
  await session.user!.changeSettings(() => Object.fromEntries(questions.map((name) => [name, false])))
  SheetSettings.setIsContractOrderMargin(false)
})
afterAll(() => app.end())

/**
 * Moves the slider by one step through its accessibility action. Its label is Invest, while the
 * text field is Invest (USDT); whole labels are matched, so the two don't mix.
 */
const slide = () =>
  fireEvent(screen.getByLabelText('Invest'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  })

type Form = {
  Sheet: ComponentType
  kind: number
  panel: ProductPanel
  code: string
  /** The request that sends the order. */
  path: string
  /** The label of the size. */
  size: string
  /**
   * It must name the side that sendFrom selects beforehand, because in the bet form a press on the
   * other side only selects it.
   */
  buy: string
  /** All that can be entered besides the size. */
  entries: (() => unknown)[]
}

/**
 * The order of the entries matters once the answer is in. Pressing Switch from Limit changes that
 * button's label, so it works only once per run, and it relies on sendFrom having set a limit
 * order. While the form is held nothing changes, so the same list can be tried twice.
 */
const forms: Record<string, Form> = {
  margin: {
    Sheet: MarginTradeSheet,
    kind: Modal.TYPE_MARGIN,
    panel: MarginPanel,
    code: 'SOLUSDT',
    path: apiPaths.margin.open,
    size: 'Total',
    buy: 'Buy',
    entries: [() => press('Switch from USDT'), () => press('Switch from Limit'), () => press('Sell')],
  },
  spot: {
    Sheet: SpotTradeSheet,
    kind: Modal.TYPE_SPOT,
    panel: SpotPanel,
    code: 'SOLUSDT_CC',
    path: apiPaths.spot.open,
    size: 'Total',
    buy: 'Buy',
    entries: [
      () => act(() => syncLimitPrice(spotBook, '100')),
      () => press('Switch from USDT'),
      () => press('Switch from Limit'),
      () => press('Sell'),
    ],
  },
  binary: {
    Sheet: BinaryTradeSheet,
    kind: Modal.TYPE_BINARY,
    panel: BinaryPanel,
    code: 'BTCUSDT_1',
    path: apiPaths.game.order,
    size: 'Invest (USDT)',
    buy: 'Up',
    entries: [slide, () => press('Down')],
  },
  perpetual: {
    Sheet: PerpetualTradeSheet,
    kind: Modal.TYPE_PERPETUAL,
    panel: PerpetualPanel,
    code: 'SOL-USDT',
    path: `POST ${apiPaths.perpetual.usd.order}`,
    size: 'Amount',
    buy: 'Buy',
    entries: [
      () => act(() => syncLimitPrice(perpetualBook, '100')),
      () => press('Switch from SOL'),
      () => press('Switch from Limit'),
      () => press('Sell'),
    ],
  },
}

/** Here, unlike on a device, a read-only field would take the text. */
function typeSize(label: string) {
  // More than one node can carry the label, so the one of type TextInput is picked.
  const field = screen.getAllByLabelText(label).find((node) => String(node.type) === 'TextInput')
  if (!field?.props.readOnly) type(label, '60')
}

/** All that the form holds. */
const entered = () => [
  ...screen.UNSAFE_getAllByType(TextInput).map(({ props }) => props.value),
  ...screen.queryAllByRole('button', { name: /^Switch/ }).map(({ props }) => props.accessibilityLabel),
  [MarginPanel, SpotPanel, PerpetualPanel].map(({ isBuy }) => isBuy),
  SheetOptions.btnIndex,
]

/** For half a second after an answer no other order goes out. */
const rested = () => waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))

/** Opens the form with a limit order, except for a bet, and sends it. The answer is held. */
async function sendFrom({ Sheet, kind, panel, code, path, size, buy }: Form) {
  // The panel is shared state and may still be open from the test before.
  Panel.setVisible(false)
  // The page is there first: what opens last hears of Back first.
  renderScreen(<Sheet />, { route: 'productPage' })
  await act(async () => {
    SheetOptions.setBtnIndex(UP)
    for (const { setDirect } of [MarginPanel, SpotPanel, PerpetualPanel]) setDirect(true)
    Panel.setProduct(kind)
    Panel.setFunction(Modal.FUNC_TRADE)
    Panel.setVisible(true)
    panel.setPanel(code)
    panel.setChart(code)
  })
  await act(answered)
  await rested()
  if (screen.queryByLabelText('Switch from Market')) await press('Switch from Market')
  type(size, '50')
  // The hold is placed before the press, or the answer could come straight away. Waiting for
  // held.arrived then makes sure that the request is out and the form is still without its answer.
  const held = app.exchange.faults.hold(path)
  await press(buy)
  await act(() => held.arrived)
  return held
}

it.each(
  Object.entries(forms).flatMap(([name, form]) => [
    [name, 'its cross', form, () => press('Close')] as const,
    [name, 'Back', form, () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'))] as const,
  ]),
)('%s: can be left by %s while the answer is awaited', async (_, _way, form, leave) => {
  const held = await sendFrom(form)
  await leave()
  await passes(() => expect(Panel.visible).toBe(false))
  // Lets the order finish after the sheet has gone, so that no open request runs into the next
  // test.
  held.release()
  await act(answered)
})

it.each(Object.entries(forms))(
  '%s: what was entered stands still until the answer is in',
  async (_, form) => {
    const held = await sendFrom(form)
    // The size is typed as 60 against the 50 that was sent, so an accepted entry would show.
    const entries = [() => typeSize(form.size), ...form.entries]
    const sent = entered()
    for (const enter of entries) await enter()
    expect(entered()).toEqual(sent)
    held.release()
    await act(answered)
    await rested()
    // Each of them is a true entry.
    for (const enter of entries) {
      // Taken afresh for each entry, so that one change can't hide another entry that does
      // nothing.
      const before = entered()
      await enter()
      expect(entered()).not.toEqual(before)
    }
  },
)
