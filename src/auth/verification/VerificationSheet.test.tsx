/*
 * Drives the sheet through its rendered boxes and the shared store, against a simulated exchange
 * whose records show what an operation really changed. A test opens the sheet with `open`, fills
 * the boxes, confirms, and then checks the reports to `cb`, the requests or the store. Where
 * timing matters, an answer is held back and released by hand, so that closing, reopening or
 * switching tabs falls in between.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { ComplexReq, type Input } from '@/account/ComplexReq'
import { PageView } from '@/core/PageView'
import { md5 } from '@/platform/md5'
import { emulateSensor } from '@/testing/emulateSensor'
import { renderScreen } from '@/testing/renderScreen'
import { sendCode } from '@/testing/sendCode'
import { answered, soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { Biometrics } from '../Biometrics'
import { Captchas } from '../captcha/Captchas'
import { ImgVerify } from '../captcha/ImgVerify'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { _CAT_TYPE, _INPUT, _SELECTED_TYPE, type OperationCall } from './VerificationCall'
import { VerificationSheet } from './VerificationSheet'
import { VerificationStore as store } from './VerificationStore'

const { VERIFY_CODE, FUND_PASSWORD, OLD_FUND_PASSWORD } = _INPUT
let app: Awaited<ReturnType<typeof startApp>>
/**
 * The exchange's record of the user, while `user` is the app's copy. Both are functions because
 * `app` is replaced before each test.
 */
const books = () => app.exchange.users.all[0]!
const user = () => app.session.user!
const cb = jest.fn()

// `cb` is shared, so its calls are wiped first; otherwise checks on the full list of calls would
// count those of earlier tests. The sheet is rendered only once the user's record has an id,
// because the calls take their operations from that user.
beforeEach(async () => {
  cb.mockReset()
  app = await startApp()
  yiDunImageVerify.setIsNedun(false)
  await app.session.login(trader)
  await soon(() => app.session.user?.userId)
  renderScreen(<VerificationSheet />)
})
// The store is a module-level object that outlives the test. Without the reset, an open call and
// its typed text would reach the next one.
afterEach(async () => {
  await act(async () => {
    store.hideAndReset()
    await endApp(app)
  })
})

const settled = () => act(answered)
const type = (hint: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(hint), text)
const confirm = () => screen.getByRole('button', { name: 'Confirm' })

/**
 * Changing the exchange's record is not enough: the sheet takes the bound channels from the app's
 * copy, which has to be fetched again.
 */
async function change(record: object) {
  Object.assign(books(), record)
  await act(() => user().keepUpdate())
}

/**
 * `call` is spread last, so a given `reqParams` replaces the whole default object, `apiType`
 * included. Settling afterwards lets the answer about the authenticator arrive before the test
 * looks for its box.
 */
async function open(call: Partial<OperationCall> = {}) {
  const reqParams = { apiType: 'SETTING_PASSWORD', newPassword: 'Other-2026' }
  act(() =>
    store.initialAndShow({ title: 'Check', reqObj: user().updateLoginPassword, reqParams, cb, ...call }),
  )
  await settled()
}

/**
 * The button has to be pressed, because the store counts a code as filled in only after a
 * successful request on the selected channel. If nothing went to `account`, an empty text is typed
 * and the box stays unfilled.
 */
async function typeCode(account = trader.account) {
  fireEvent.press(screen.getByText('Get code'))
  await act(() => sendCode(app.exchange))
  type(/verification code$/, app.exchange.users.codes.last(account) ?? '')
}

it('waits for every box, keeps them over a refusal, and gives the passkey back on success', async () => {
  books().authenticatorCode = '246810'
  Biometrics.setErrorCount('errorCount_updateWithdrawPwd', 4)
  Biometrics.setErrorCount('errorCount_withdraw', 4)
  const reqParams = { apiType: 'SETTING_WITHDRAW', withdrawPw: 'Fund-2027' }
  await open({ reqObj: user().updateFundPassword, reqParams, inputArray: [VERIFY_CODE, OLD_FUND_PASSWORD] })
  screen.getByText('Enter the 6-digit code sent to tr***@yavro.test')
  type('Enter old fund password', 'wrong')
  // This box is not typed into again before the success below, so it must keep 246810 from the
  // spaced text and refuse the eight digits.
  type(/Authenticator/, '246 810')
  type(/Authenticator/, '12345678')
  type(/verification code$/, '123456')
  // Every box is filled, yet no code has been requested, so `codeChannels` is empty and the six
  // typed digits do not count.
  expect(confirm()).toBeDisabled()

  await typeCode()
  fireEvent.press(confirm())
  await settled()
  expect(cb.mock.calls).toEqual([['error', expect.objectContaining({ message: 'Fund password error' })]])
  // Only the password is typed again. A refusal clears `isSending` and nothing else, so the code
  // and the authenticator's digits are still there for the second attempt.
  type('Enter old fund password', 'Fund-2026')
  fireEvent.press(confirm())
  await settled()
  expect(cb).toHaveBeenLastCalledWith('success')
  expect(books().fundPasswordDigest).toBe(md5('Fund-2027'))
  expect(screen.queryByText('Check')).toBeNull()
  // `SETTING_WITHDRAW` stands for the fund password's counter, which drops from 4 to 0. The
  // counter of withdrawals must keep its 4.
  expect([Biometrics.errorCount_updateWithdrawPwd, Biometrics.errorCount_withdraw]).toEqual([0, 4])
})

it('refuses an expired code, takes a new one, and takes that one only once', async () => {
  const refusal = ['error', expect.objectContaining({ message: 'The code is incorrect, please try again' })]
  await open()
  await typeCode()
  const expired = store.code
  app.exchange.users.codes.expire()
  await act(store.submit)
  expect(cb).toHaveBeenLastCalledWith(...refusal)
  screen.getByDisplayValue(expired)
  expect(confirm()).toBeEnabled()

  const fresh = app.exchange.users.codes.send('CHANGE_PASSWORD', trader.account)
  // The first round succeeds and closes the sheet, and the reopened one has no requested code, so
  // its button would be disabled. `store.submit` does not check `isComplete`, which lets the used
  // code reach the exchange a second time.
  for (const report of [['success'], refusal]) {
    type(/verification code$/, fresh)
    await act(store.submit)
    expect(cb).toHaveBeenLastCalledWith(...report)
    await open()
  }
})

it('wants a code of its own for the other channel, at once', async () => {
  await open()
  await typeCode()
  expect(confirm()).toBeEnabled()
  fireEvent.press(screen.getByRole('tab', { name: 'Phone' }))
  // The typed code is still in the store, but `codeChannels` is [1] while the selected channel is
  // now 2.
  expect(confirm()).toBeDisabled()
  await typeCode(books().fullPhone)
  fireEvent.press(confirm())
  await settled()
  expect(cb.mock.calls).toEqual([['success']])
})

it('asks a user who has only a phone for its code and for the authenticator', async () => {
  await change({ email: '', authenticatorCode: '246810', fundPasswordDigest: '' })
  const reqParams = { withdrawPw: 'Fund-2027' }
  // The old password is listed here, but `asks` waives it because the operation is
  // `setFundPassword`. The missing title below confirms that.
  await open({ reqObj: user().setFundPassword, reqParams, inputArray: [VERIFY_CODE, OLD_FUND_PASSWORD] })
  expect(screen.getAllByRole('tab')).toHaveLength(1)
  screen.getByText(/\*\*\*321$/)
  expect(screen.queryByText('Fund password')).toBeNull()
  await typeCode(books().fullPhone)
  expect(confirm()).toBeDisabled()
  type(/Authenticator/, '246810')
  fireEvent.press(confirm())
  await settled()
  expect(books().fundPasswordDigest).toBe(md5('Fund-2027'))
})

it('binds a first e-mail address with a code to that address, and with the authenticator', async () => {
  await change({ email: '', authenticatorCode: '246810' })
  // The new address in `reqParams` is copied into the code request, so the code goes there
  // although the account has no e-mail on record.
  await open({ reqObj: user().setEmail, catType: _CAT_TYPE.EMAIL, reqParams: { email: 'new@yavro.test' } })
  screen.getByText(/ne\*\*\*@yavro.test$/)
  await typeCode('new@yavro.test')
  type(/Authenticator/, '246810')
  fireEvent.press(confirm())
  await settled()
  expect(books().email).toBe('new@yavro.test')
})

it('sends the code for a change of address to the address on record', async () => {
  const reqParams = { email: 'new@yavro.test' }
  // `notVerifyFeild` takes the address out of the code request only; the operation itself would
  // still carry it.
  await open({ reqObj: user().updateEmail, catType: _CAT_TYPE.EMAIL, reqParams, notVerifyFeild: ['email'] })
  await typeCode()
  const { codes } = app.exchange.users
  expect([codes.last(trader.account), codes.last('new@yavro.test')]).toEqual([expect.any(String), undefined])
})

it('submits once for two presses, and reports to its caller also when another sheet has opened', async () => {
  let succeed = () => {}
  const request = jest.fn(
    () =>
      new Promise<undefined>((resolve) => {
        succeed = () => resolve(undefined)
      }),
  )
  await open({ reqObj: new ComplexReq({ request }), reqParams: { money: 5 }, inputArray: [FUND_PASSWORD] })
  type('Enter fund password', 'Fund-2026')
  // Both calls run before a redraw could disable the button, so only `isSending`, set before the
  // first wait, stops the second.
  act(() => {
    store.submit()
    store.submit()
  })
  // Empty boxes are left out of the request, and `type` 1 is the e-mail channel that the sheet
  // opened on.
  expect(request.mock.calls).toEqual([[{ withdrawPwd: 'Fund-2026', type: 1, money: 5 }]])

  // Closing raises `opening` while the request is under way. Its late answer still reaches its own
  // `cb`, but must not close the sheet opened next.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
  const next = jest.fn()
  await open({ title: 'Next', cb: next, inputArray: [FUND_PASSWORD] })
  expect(store.fundPassword).toBe('')
  await act(async () => succeed())
  expect([cb.mock.calls, next.mock.calls]).toEqual([[['success']], []])
  screen.getByText('Next')
})

it('sends what was confirmed once the terms are known, and nothing for somebody who has closed it', async () => {
  let confirmTerms = () => {}
  const checkTerms = () =>
    new Promise<boolean>((resolve) => {
      confirmTerms = () => resolve(true)
    })
  const request = jest.fn(async (_: Input) => undefined)
  // The closed round has to come first: the mock's calls add up over both rounds, so 0 and then 1
  // holds only in this order.
  for (const isClosed of [true, false]) {
    await open({ reqObj: new ComplexReq({ request }), inputArray: [FUND_PASSWORD], checkTerms })
    type('Enter fund password', 'Fund-2026')
    fireEvent.press(confirm())
    if (isClosed) fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
    else fireEvent.press(screen.getByRole('tab', { name: 'Phone' }))
    await act(async () => confirmTerms())
    expect(request).toHaveBeenCalledTimes(isClosed ? 0 : 1)
  }
  // The Phone tab was pressed while the terms were pending, but `send` had read the channel before
  // waiting, so 1 is sent and not 2.
  expect(request.mock.calls[0]![0].type).toBe(_SELECTED_TYPE.EMAIL)
})

it('closes and forgets the fund password when the session ends', async () => {
  await open({ inputArray: [FUND_PASSWORD] })
  type('Enter fund password', 'Fund-2026')
  await act(async () => app.session.logout())
  expect([screen.queryByText('Check'), store.fundPassword]).toEqual([null, ''])
})

it('asks for the authenticator also when the first answer about it is lost', async () => {
  books().authenticatorCode = '246810'
  // With the first answer lost, the box can appear only if the question is asked again, hence the
  // longer wait of 5 seconds.
  app.exchange.faults.loseAnswer('isVerify')
  await open()
  expect(screen.queryByText('Google Authenticator Code')).toBeNull()
  await screen.findByText('Google Authenticator Code', {}, { timeout: 5000 })
})

it('ignores the authenticator answer to an earlier opening', async () => {
  books().authenticatorCode = '246810'
  const held = app.exchange.faults.hold('isVerify')
  act(() => store.initialAndShow({ title: 'First', reqObj: user().setEmail, reqParams: {}, cb }))
  await held.arrived
  books().authenticatorCode = ''
  // Not awaited yet: the second sheet must already be open when the answer to the first one is
  // released.
  const second = open()
  held.release()
  await second
  expect(screen.queryByText('Google Authenticator Code')).toBeNull()
})

it('stays open and busy until the passkey exists', async () => {
  const sensor = emulateSensor()
  act(() =>
    store.initialAndShow({
      title: 'Passkey',
      reqObj: user().updateFundPassword_passkey,
      reqParams: { apiType: 'BIND_PASSKEY', withdrawPw: '' },
      inputArray: [VERIFY_CODE, OLD_FUND_PASSWORD],
      cb: (proof) => Biometrics.enableBiometricAuth(proof),
    }),
  )
  await typeCode()
  // This is the old password's box, the only password box this call asks for; its hint differs
  // from the one in a password change.
  type('Enter fund password', 'Fund-2026')
  sensor.isConfirmed = false
  await act(store.submit)
  expect(confirm()).toBeEnabled()

  sensor.isConfirmed = true
  // Holding the answer keeps `cb` pending, so the busy button can be seen before the passkey
  // exists.
  const held = app.exchange.faults.hold('fido/create')
  fireEvent.press(confirm())
  await act(() => held.arrived)
  expect(confirm()).toBeDisabled()
  held.release()
  await waitFor(() => expect(store.visible).toBe(false))
  expect(books().passkeys).toHaveLength(1)
})

it.each([
  [false, [true, false]],
  [true, [false, true]],
])('asks for support from the page under it (the passkey page: %s)', async (isPasskeyPage, flags) => {
  Biometrics.setIsForgotFundPw(isPasskeyPage)
  // Closing the sheet does not clear this flag, so it could still be set from another case.
  store.setIsNeedGotoContractUs(false)
  await open({ inputArray: [FUND_PASSWORD] })
  fireEvent.press(screen.getByText('Forgot fund password'))
  fireEvent.press(screen.getByText('Contact Support'))
  expect([store.isNeedGotoContractUs, Biometrics.isShowForgotFundPw, store.visible]).toEqual([
    ...flags,
    false,
  ])
})

it('closes, with its captcha, when the screen below it changes', async () => {
  // The tree from the setup has neither a route nor the captcha, and both are needed to see them
  // close together.
  screen.unmount()
  renderScreen(
    <>
      <VerificationSheet />
      <Captchas />
    </>,
    { route: 'passwordPage' },
  )
  await open()
  fireEvent.press(screen.getByRole('button', { name: 'Get code' }))
  expect([store.visible, ImgVerify.visible]).toEqual([true, true])
  await act(async () => PageView.setPage('securityPage'))
  expect([store.visible, ImgVerify.visible]).toEqual([false, false])
})
