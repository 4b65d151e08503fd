/*
 * Runs one scenario over four money forms: fill, submit, hold the server's answer, and check that
 * entries change nothing until it is released. Each row of the table brings its own way to open
 * the form, the path to hold, the button, the filling steps and the entries to try. Results are
 * judged by a snapshot of texts, input values and ticked boxes, so an entry counts only if it
 * alters one of these.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { Biometrics } from '@/auth/Biometrics'
import { apiPaths } from '@/core/net/apiPaths'
import { EarnDetail } from '@/earn/detail/EarnDetail'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { press, settled, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { Send } from './send/Send'
import { Transfer } from './transfer/Transfer'
import { Withdraw } from './withdraw/Withdraw'

let app: WalletApp
beforeEach(async () => {
  // With a passkey and a sensor, useOutgoingRequest sends straight from the button. Otherwise it
  // would turn to the verification sheet, and the press alone would send no request to hold.
  app = await startWallet()
  emulateSensor()
  await givePasskey(app.user, app.secrets)
  app.exchange.earn.transfer(app.user, 'XRP', '250', true)
  // The sending form types this name as its receiver.
  Object.assign(app.exchange.users.create('x'), { nickname: 'Ana' })
})
afterEach(async () => {
  Biometrics.setIsPasskeyAvailable(false)
  await act(() => endApp(app))
})

/**
 * Makes queries include elements hidden from accessibility, which a form may contain while
 * something covers it.
 */
const anywhere = { includeHiddenElements: true }
const coin = 'USDT'
/**
 * Several elements may be labelled Amount; the last one gets the increment action that a screen
 * reader would send.
 */
const slide = () =>
  fireEvent(screen.getAllByLabelText('Amount', anywhere).at(-1)!, 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  })
const tick = () => fireEvent.press(screen.getByRole('checkbox', anywhere))

/** Each form with what is sent from it, and all that can be entered there. */
const forms = {
  withdrawal: {
    open: () =>
      renderScreen(<Withdraw {...routeProps('withdrawPage', { coin })} />, { route: 'withdrawPage' }),
    path: apiPaths.wallet.withdraw,
    button: /^Withdraw$/,
    fill: [() => type('Address', 'Taddress'), () => type('Amount', '50')],
    entries: [
      () => type('Address', 'Tother'),
      () => type('Amount', '60'),
      () => press('Max'),
      () => press(/^Network/),
      () => press('Address Book'),
    ],
  },
  sending: {
    open: () => renderScreen(<Send {...routeProps('sendPage', { coin })} />, { route: 'sendPage' }),
    path: apiPaths.wallet.transfer,
    button: /^Send$/,
    fill: [() => type('Receiving Account', 'Ana'), () => type('Amount', '50')],
    entries: [
      () => type('Receiving Account', 'Bob'),
      () => type('Amount', '60'),
      () => press('Max'),
      () => press(/^Crypto/),
    ],
  },
  transfer: {
    open: () => renderScreen(<Transfer {...routeProps('transferPage')} />, { route: 'transferPage' }),
    path: apiPaths.wallet.transferFromSpotToContract,
    button: 'Confirm Transfer',
    fill: [() => type('Amount', '50')],
    entries: [slide, () => type('Amount', '60'), () => press('Swap accounts'), () => press(/^From, /)],
  },
  subscription: {
    // The app exists only once beforeEach has run, so the product is looked up when the test opens
    // the form, not while this table is built.
    open: () => {
      const product = app.exchange.earn.product('7')
      return renderScreen(<EarnDetail {...routeProps('earnDetail', { product })} />, { route: 'earnDetail' })
    },
    path: apiPaths.earn.product.purchase,
    button: 'Subscribe',
    fill: [() => type('Amount', '50'), tick],
    entries: [() => type('Amount', '60'), () => press('Max'), tick],
  },
}

/** What the user reads on the screen, and what the form holds. */
const look = () => [
  screen.queryAllByText(/./, anywhere).map(({ props }) => [props.children].flat().join('')),
  screen.UNSAFE_getAllByType(TextInput).map(({ props }) => props.value),
  screen.queryAllByRole('checkbox', { checked: true, ...anywhere }).length,
]

it.each(Object.entries(forms))(
  '%s: until the answer is in, the form can be left but takes no entry, nor does the same page opened anew',
  async (_, { open, path, button, fill, entries }) => {
    const expectHeld = () => {
      const before = look()
      for (const enter of entries) enter()
      expect(look()).toEqual(before)
    }
    const page = open()
    await settled()
    for (const enter of fill) enter()
    // Set before the press, so that the request is caught; awaiting its arrival makes sure it is
    // under way before entries are tried.
    const held = app.exchange.faults.hold(path)
    press(button)
    await act(() => held.arrived)
    expectHeld()
    press(/^Back/)
    expect(page.currentRoute()?.name).toBe('homeTab')

    // The new form starts with fresh component state while the first request is still unanswered.
    // What holds it must therefore live outside the component, like the module-level guard in
    // useOutgoingRequest.
    page.unmount()
    open()
    expectHeld()
    held.release()
    await settled()
    // Here each entry is compared with its own snapshot. The reopened form was never filled, so
    // every entry has something to change.
    for (const enter of entries) {
      const before = look()
      enter()
      expect(look()).not.toEqual(before)
    }
  },
)
