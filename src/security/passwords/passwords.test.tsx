/*
 * Drives the login and fund password pages through typed text and presses, then checks the
 * exchange's books, the toasts, the top screen and the verification sheet. The helpers from
 * `securityScreens` open a page and act on it. Passwords are compared as md5 digests, because that
 * is how the books hold them. The cases cover field checks, the choice between passkey and sheet,
 * late answers, and the clearing of typed passwords.
 */
import { act, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { Biometrics } from '@/auth/Biometrics'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { md5 } from '@/platform/md5'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { securityScreens } from '@/testing/securityScreens'
import { FundPage } from './FundPage'
import { PasswordPage } from './PasswordPage'

const { app, books, button, open, press, settled, type, typeCode } = securityScreens()

/**
 * Relies on the second placeholder being the first one plus " again".
 */
function typeTwice(hint: string, password: string) {
  type(hint, password)
  type(`${hint} again`, password)
}

it('checks both fields with every key', async () => {
  await open(PasswordPage, 'passwordPage')
  // Each step starts from the text the earlier ones left. The first fills only the repeat, so the
  // pair differs while the untouched first field has no message. In the last, both fields hold
  // "abcdef": they agree, but each breaks the rule, hence two weak messages.
  const steps = [
    ['Enter new password again', 'abc123', { weak: 0, differs: 1 }],
    ['Enter new password', 'abc12', { weak: 1, differs: 1 }],
    ['Enter new password', 'abc123', { weak: 0, differs: 0 }],
    ['Enter new password', 'abcdef', { weak: 1, differs: 1 }],
    ['Enter new password again', 'abcdef', { weak: 2, differs: 0 }],
  ] as const
  for (const [hint, text, messages] of steps) {
    type(hint, text)
    const weak = screen.queryAllByText(/^Password must contain/).length
    expect({ weak, differs: screen.queryAllByText(/inconsistent$/).length }).toEqual(messages)
    expect(button('Confirm').props.accessibilityState.disabled).toBe(weak + messages.differs > 0)
  }
})

// The passkey signs only for a change with attempts to spare: two still sign, three open the
// sheet. A first password goes to the sheet even with a count of 0.
it.each([
  ['a change', { edit: true }, 2, true],
  ['a change after three attempts', { edit: true }, 3, false],
  ['a first password', undefined, 0, false],
])('chooses between passkey and sheet for %s', async (_, params, attempts, isSigned) => {
  emulateSensor()
  await givePasskey(books(), app().secrets)
  Biometrics.setErrorCount('errorCount_changePassword', attempts)
  const page = await open(PasswordPage, 'passwordPage', params)
  typeTwice('Enter new password', 'Other-2026')
  await press('Confirm')
  // A signed change replaces the digest and closes the page without a sheet. Otherwise the old
  // digest stands and the page waits under the open sheet.
  expect([books().passwordDigest, page.top(), VerificationStore.visible]).toEqual(
    isSigned ? [md5('Other-2026'), 'homeTab', false] : [md5('Trade-2026'), 'passwordPage', true],
  )
})

it('changes the fund password only against the old one', async () => {
  const page = await open(FundPage, 'fundPage', { edit: true })
  typeTwice('Enter fund password', 'Fund-2027')
  await press('Confirm')
  await typeCode()
  type('Enter old fund password', 'Fund-2025')
  await press('Confirm')
  expect([page.toasts().at(-1), page.top()]).toEqual(['Fund password error', 'fundPage'])
  // After the refusal the sheet is still open with its code filled in, so only the old password is
  // typed again.
  type('Enter old fund password', 'Fund-2026')
  await press('Confirm')
  expect([books().fundPasswordDigest, page.top()]).toEqual([md5('Fund-2027'), 'homeTab'])
})

// `navigate` leaves the form mounted under the new screen, while `replace` swaps it for another of
// the same route. The second case shows that the screen itself must be compared, since the route
// name would match.
it.each([
  ['another screen over it', () => navigator.navigate('about'), 'about'],
  ['a new screen of its kind', () => navigator.replace('passwordPage'), 'passwordPage'],
])('tells of a late success, and does not close %s', async (_, moveOn, top) => {
  const page = await open(PasswordPage, 'passwordPage', { edit: true })
  typeTwice('Enter new password', 'Other-2026')
  await press('Confirm')
  await typeCode()
  // Holding the answer opens a gap between the request and its success. The order matters: wait
  // until the request has arrived, move on, then release.
  const held = app().exchange.faults.hold('changePassword')
  VerificationStore.submit()
  await act(() => held.arrived)
  act(moveOn)
  const said = page.toasts().length
  held.release()
  await settled()
  expect([page.toasts().slice(said), page.top()]).toEqual([['Action completed successfully'], top])
  // A covered form is hidden but still mounted, so hidden elements have to be searched too.
  expect(screen.queryAllByDisplayValue('Other-2026', { includeHiddenElements: true })).toEqual([])
})

it('keeps no typed password for whoever signs in after an expired session', async () => {
  await open(PasswordPage, 'passwordPage', { edit: true })
  typeTwice('Enter new password', 'Other-2026')
  // Both switches are needed, because the fields are cleared when `Store.login` becomes true
  // again.
  act(() => Store.setLogin(false))
  act(() => Store.setLogin(true))
  expect(screen.queryAllByDisplayValue('Other-2026')).toEqual([])
})

it('takes the new password out of the sheet when the screen goes', async () => {
  const page = await open(FundPage, 'fundPage', { edit: true })
  typeTwice('Enter fund password', 'Fund-2027')
  await press('Confirm')
  page.unmount()
  expect(VerificationStore.call).toBeNull()
})

it('leads from a forgotten fund password to support', async () => {
  const page = await open(FundPage, 'fundPage', { edit: true })
  typeTwice('Enter fund password', 'Fund-2027')
  await press('Confirm')
  await press('Forgot fund password')
  await press('Contact Support')
  // The flag is down again once support has opened, ready for the next request.
  expect([page.top(), VerificationStore.isNeedGotoContractUs]).toEqual(['supportPage', false])
})

it('can be skipped for good after a registration, while the keyboard is down', async () => {
  const page = await open(FundPage, 'fundPage', { edit: false, initial: true })
  expect(screen.queryByRole('button', { name: /^Back/ })).toBeNull()
  // The keyboard is played by its events; any height above 0 counts as shown and hides the skip
  // link.
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }))
  expect(screen.queryByText('Skip this step')).toBeNull()
  act(() => DeviceEventEmitter.emit('keyboardDidHide'))
  await press('Skip this step')
  expect([await VerificationStore.getSkipFunPwd(), page.top()]).toEqual([true, 'homeTab'])
})
