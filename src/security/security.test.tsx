/*
 * Runs the security screens against an emulated exchange with a signed-in trader. Each test
 * renders one page beside the verification sheet, fills it in by placeholder, and then looks at
 * the exchange's books, the toasts or the sheet's pending call. Several tests hold an answer back
 * to act while a request is under way, or rerender without the page to see what its unmounting
 * clears. `app` is shared by the helpers and replaced before each test.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import { Biometrics } from '@/auth/Biometrics'
import { yiDunImageVerify } from '@/auth/captcha/yiDunImageVerify'
import { VerificationSheet } from '@/auth/verification/VerificationSheet'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { navigator } from '@/navigation/route/navigator'
import type { ScreenName } from '@/navigation/route/routeNames'
import { biometrics } from '@/platform/biometrics'
import { md5 } from '@/platform/md5'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { button, press, settled, shows } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { sendCode } from '@/testing/sendCode'
import { soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { SecurityPage } from './centre/SecurityPage'
import { EmailPage } from './contacts/EmailPage'
import { PhonePage } from './contacts/PhonePage'
import { DeleteAccountPage } from './deletion/DeleteAccountPage'
import { KycPage } from './KycPage'
import { Notification } from './Notification'
import { PasskeyPage } from './passkeys/PasskeyPage'
import { PasswordPage } from './passwords/PasswordPage'

let app: Awaited<ReturnType<typeof startApp>>
/**
 * A function, because `app` is unset while the module loads and is a new one in each test.
 */
const books = () => app.exchange.users.all[0]!

beforeEach(async () => {
  app = await startApp()
  emulateSensor()
  yiDunImageVerify.setIsNedun(false)
  await app.session.login(trader)
  // The pages need a user, so the setup waits until the id has been loaded and not just for the
  // login call.
  await soon(() => app.session.user?.userId)
})
afterEach(async () => {
  await endApp(app)
  // Clears the recorded calls, so that a count such as the one for `createKeys` belongs to a
  // single test.
  jest.clearAllMocks()
})

/**
 * The sheet is rendered after the page, as a sibling. Forms reach it through `VerificationStore`,
 * so it needs no props, and it stays when a test takes the page away.
 */
async function open(route: ScreenName, view: React.ReactElement) {
  const page = renderScreen(
    <>
      {view}
      <VerificationSheet />
    </>,
    { route },
  )
  await settled()
  return page
}

/**
 * The last match wins, which is the sheet's field when page and sheet share a placeholder.
 */
const fill = (hint: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getAllByPlaceholderText(hint, { includeHiddenElements: true }).at(-1)!, text)

/**
 * The code must be requested and sent before it can be looked up, as `codes.last` reads the newest
 * one for the account.
 */
async function fillCode(account: string) {
  fireEvent.press(screen.getAllByText('Get code').at(-1)!)
  await act(() => sendCode(app.exchange))
  fill(/verification code$/, app.exchange.users.codes.last(account) ?? '')
  await settled()
}

function typePassword(first: string, second = first) {
  fill('Enter new password', first)
  fill('Enter new password again', second)
}

it('takes the mark from a passkey that is gone', async () => {
  await givePasskey(books(), app.secrets)
  await open('securityPage', <SecurityPage />)
  const mark = (label: string) => within(button(/^Passkey/)).queryByLabelText(label)
  expect(mark('Verified')).toBeTruthy()
  act(() => navigator.navigate('passkeyPage'))
  // Emptying the array in place removes the passkey at the exchange only. The app learns of it
  // when it loads the list again.
  books().passkeys.length = 0
  await settled()
  act(() => navigator.goBack())
  await settled()
  expect(mark('Unverified')).toBeTruthy()
})

it('makes one key pair for two taps', async () => {
  await Biometrics.initial()
  await open('passkeyPage', <PasskeyPage />)
  press('Create new passkey')
  await settled()
  await fillCode(trader.account)
  fill('Enter fund password', 'Fund-2026')
  // The button is looked up once and pressed twice with no wait between, as in a quick double tap.
  const confirm = button('Confirm')
  fireEvent.press(confirm)
  fireEvent.press(confirm)
  await act(() => soon(() => !VerificationStore.call))
  expect(biometrics.createKeys).toHaveBeenCalledTimes(1)
  expect(books().passkeys).toHaveLength(1)
})

describe('a new password', () => {
  const page = <PasswordPage {...routeProps('passwordPage', { edit: true })} />

  // "abc12" has five characters, one too few. "abcdef" is long enough but has letters alone. The
  // last pair differs in its final character.
  it.each([
    ['abc12', 'abc12', /6-16 characters/],
    ['abcdef', 'abcdef', /6-16 characters/],
    ['abc123', 'abc124', /inconsistent/],
  ])('is not taken as %s and %s', async (first, second, error) => {
    await open('passwordPage', page)
    typePassword(first, second)
    expect(shows(error)).toBe(true)
    expect(button('Confirm')).toBeDisabled()
  })

  // The passkey signs here, so the request goes out without the sheet and the page itself has to
  // cope with the late answer.
  it('tells of a late success, and leaves the screen alone that the user has moved to', async () => {
    await givePasskey(books(), app.secrets)
    const { toasts, currentRoute } = await open('passwordPage', page)
    const held = app.exchange.faults.hold('changePassword')
    typePassword('Other-2026')
    press('Confirm')
    await act(() => held.arrived)
    act(() => navigator.navigate('about'))
    held.release()
    await settled()
    expect(books().passwordDigest).toBe(md5('Other-2026'))
    expect([toasts().at(-1), currentRoute()?.name]).toEqual(['Action completed successfully', 'about'])
  })

  it('does not stay in the sheet when its screen has gone', async () => {
    const { rerender } = await open('passwordPage', page)
    typePassword('Other-2026')
    press('Confirm')
    await settled()
    // Shows that the password really was in the sheet; without this the last check could pass for
    // nothing.
    expect(JSON.stringify(VerificationStore.call?.reqParams)).toContain('Other-2026')
    // Rerendering with the sheet alone unmounts the page and leaves the sheet in place.
    rerender(<VerificationSheet />)
    expect(VerificationStore.call).toBeFalsy()
  })
})

it('binds the address that the code has proved, whatever is typed during the check', async () => {
  await open('emailPage', <EmailPage {...routeProps('emailPage', true)} />)
  fill('Enter new email address', 'proved@mail.test')
  await fillCode('proved@mail.test')
  // The address is changed between the start of the check and its answer. The sheet must carry the
  // one read at the press, not the field's latest text.
  const held = app.exchange.faults.hold('checkEmail')
  press('Confirm')
  await act(() => held.arrived)
  fill('Enter new email address', 'other@mail.test')
  held.release()
  await settled()
  expect(VerificationStore.call?.reqParams).toMatchObject({ email: 'proved@mail.test' })
})

it('changes the phone number by passkey, without the sheet', async () => {
  await givePasskey(books(), app.secrets)
  await open('phonePage', <PhonePage {...routeProps('phonePage', true)} />)
  // Takes the digits out of the label, so "+55" would give "55". The books keep the number as code
  // and digits without the plus sign.
  const [code] = screen
    .getByText(/^\+\d+$/)
    .props.children.toString()
    .match(/\d+/)
  fill('Enter new phone number', '21912345678')
  await fillCode(`${code}21912345678`)
  press('Confirm')
  await act(() => soon(() => books().fullPhone === `${code}21912345678`))
  expect(VerificationStore.call).toBeFalsy()
})

it('shows the limits of both identity levels, and no button to a verified user', async () => {
  await app.session.user?.checkKYCStatus()
  await open('kycPage', <KycPage {...routeProps('kycPage')} />)
  expect(['1,000', '100,000', 'Get Verified'].map(shows)).toEqual([true, true, false])
})

it("shows the exchange's last message first", async () => {
  // Both messages have the same time, so it can't tell them apart; the expected order is the
  // reverse of that in the answer.
  const data = ['older', 'newer'].map((content) => ({ content, time: 1700000000000 }))
  app.exchange.faults.refuse('kefu.htm', { text: JSON.stringify({ data }) })
  await open('notificationPage', <Notification />)
  expect(screen.getAllByText(/older|newer/).map(({ props }) => props.children)).toEqual(['newer', 'older'])
})

it('deletes nothing without the very word, and keeps nothing that was typed', async () => {
  const { toasts, rerender } = await open('deleteAccountPage', <DeleteAccountPage />)
  // The capital letter is enough for a refusal. The right word then leads on to the fund password,
  // where a wrong one must leave the account open.
  fill(/Please verify/, 'Delete')
  press('Confirm')
  expect(toasts()).toEqual(['Please verify by entering “delete”.'])
  fill(/Please verify/, 'delete')
  press('Confirm')
  fill('Enter your fund password', 'Wrong-2026')
  press('Confirm')
  await settled()
  expect(books().isClosed).toBe(false)
  // The typed password lives in the store, outside the page, so it has to be emptied when the page
  // unmounts.
  rerender(<VerificationSheet />)
  expect(VerificationStore.deleteAccount_fundPassword).toBe('')
})
