/*
 * Drives the withdrawal page as a user would and checks it against an emulated exchange. A typical
 * test opens the form, types and presses, waits with `settled`, then compares fields, toasts,
 * route, the verification sheet and the exchange's ledger. `app` is started anew for each test,
 * while VerificationStore, Store and Biometrics are imported modules whose state has to be put
 * back. Answers are steered through `app.exchange.faults`, and a fault has to be in place before
 * the request it concerns. For a race, a request is held, the test waits for `arrived`, acts in
 * between and then calls `release`.
 */
import { movements } from '@exchange/ledger'
import { chainsOf } from '@exchange/market/coins'
import { act, screen, within } from '@testing-library/react-native'
import { Camera } from 'expo-camera'
import { Biometrics } from '@/auth/Biometrics'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { biometrics } from '@/platform/biometrics'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { button, field, pick, press, reconnect, settled, shows, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { coinOf } from '../coinOf'
import { Withdraw } from './Withdraw'

let app: WalletApp
const submit = /^Withdraw$/
/**
 * Undefined while the store has no call, so a match against it also proves that a request was
 * handed to the sheet.
 */
const sheetFields = () => VerificationStore.call?.reqParams

beforeEach(async () => {
  app = await startWallet()
})
// VerificationStore is not part of `app`, so a sheet that a test leaves open is put away here,
// before the next test looks at `visible`.
afterEach(async () => {
  VerificationStore.hideAndReset()
  await act(() => endApp(app))
})

/**
 * Renders without waiting, for tests that look at the form before its first answers are in; `open`
 * below adds the wait.
 */
const show = (coin = 'USDT') =>
  renderScreen(<Withdraw {...routeProps('withdrawPage', { coin })} />, { route: 'withdrawPage' })

async function open(coin?: string) {
  const page = show(coin)
  await settled()
  return page
}

/**
 * The label is a text of its row too, so the last text is taken as the figure. `getAllByText`
 * throws when there is none, which makes the assertion after `at(-1)` sound.
 */
const figureOf = (label: string) =>
  within(screen.getByLabelText(label)).getAllByText(/./).at(-1)!.props.children

/**
 * Stands in for the exchange's answer about chains until it is called again or `faults.allow`
 * lifts it. The body carries code 200, so the app reads it as a success and not as a refusal.
 */
function answerChains(...data: object[]) {
  app.exchange.faults.refuse('/api/setting/chains', { text: JSON.stringify({ code: 200, data }) })
}

it('cleans and caps the amount while it is typed', async () => {
  // The limit of 1000 lies far below the balance of 25,000, so the cap at the end of the table can
  // only come from the chain.
  answerChains({ chain: 'A', chainShow: 'A', mainnet: 'a', withdrawMax: 1000 })
  await open()
  // Keys are what is typed, values what the field then holds. '007.12345' loses its leading zeros
  // and its fifth decimal, '1.2.3' its second dot, and '1000.1' is cut to the limit.
  const typed = { '007.12345': '7.1234', '1.2.3': '1.23', abc: '', '.56789': '.56789', '1000.1': '1000' }
  for (const [text, shown] of Object.entries(typed)) {
    type('Amount', text)
    expect(field('Amount').props.value).toBe(shown)
  }
})

it('says that the balance is unknown until it has loaded', async () => {
  app.session.logout()
  // The refusal has to stand before the login, because the login is what loads the balance. Set
  // later, the figure would already be known.
  app.exchange.faults.refuse('asset/list')
  await app.session.login(trader)
  await open()
  expect(shows('Available: -- USDT')).toBe(true)
  app.exchange.faults.allow('asset/list')
  await act(() => app.session.wallet!.update(true))
  expect(shows('Available: 25,000.0000 USDT')).toBe(true)
})

it('gives the balance as the maximum when the limit is higher', async () => {
  await open()
  // No chain answer is set here, so the usual limit applies. It is above the balance, and the
  // smaller of the two wins.
  press('Max')
  expect(field('Amount').props.value).toBe('25000.0000')
})

it('sends the chain’s mainnet, forgets the address with the chain, and sends a tag only while it is asked for', async () => {
  answerChains(
    { chain: 'A', chainShow: 'Tagged', mainnet: 'a', withdrawMax: 1000, withdrawTag: true },
    { chain: 'B', chainShow: 'Plain', mainnet: 'b', withdrawMax: 1000 },
  )
  await open()
  // The blanks around address and tag are there on purpose: the request further down must hold
  // 'first' and '77'.
  type('Address', ' first ')
  type('Amount', '20')
  type('Tag', '77 ')
  press(submit)
  await settled()
  expect(sheetFields()).toMatchObject({
    currency: 'USDT',
    money: '20',
    chain: 'a',
    address: 'first',
    addressTag: '77',
  })

  // The new chain has another `chain` value, so useDestination drops the address and the button
  // locks. The amount belongs to no chain and stays at 20.
  pick(/^Network/, 'Plain')
  expect(button(submit)).toBeDisabled()
  type('Address', 'second')
  press(submit)
  await settled()
  // The typed 77 is still in the form's state, since only a saved tag goes with its address. It is
  // left out because chain B does not ask for a tag.
  expect(sheetFields()).toMatchObject({ money: '20', chain: 'b', address: 'second', addressTag: undefined })
})

it('takes address and tag from the entry that was chosen, and drops that tag with its address', async () => {
  // The entries share one address and one chain and differ in remark and tag. Choosing by address
  // alone would therefore pick the wrong tag unnoticed.
  const entry = { currency: 'XRP', chain: 'Ripple', address: 'rShared' }
  for (const [remark, withdrawTag] of Object.entries({ Mine: '11', Ana: '22', Bare: '' })) {
    await app.session.user!.addAddress({ ...entry, remark, withdrawTag })
  }
  // Same address and chain under another coin. It must be filtered out by currency, which
  // `chooseEntry` checks each time the book is open.
  await app.session.user!.addAddress({ ...entry, currency: 'USDT', remark: 'Other coin' })
  await open('XRP')
  const chooseEntry = (remark: RegExp) => {
    pick('Address Book', remark)
    expect(shows(/Other coin/)).toBe(false)
    press('Confirm')
    return [field('Address').props.value, field('Tag').props.value]
  }
  // Typed by hand first, to show that choosing an entry replaces the tag along with the address
  // and does not merge the two.
  type('Tag', '99')
  expect(chooseEntry(/^Bare/)).toEqual(['rShared', ''])
  expect(chooseEntry(/^Ana/)).toEqual(['rShared', '22'])
  // The 22 came from the book, so it is marked as saved and goes with its address. Sent along to
  // another address it could credit a stranger.
  type('Address', 'rElsewhere')
  expect(field('Tag').props.value).toBe('')
})

it('offers no address that another device has deleted, and keeps the one in its field', async () => {
  const user = app.session.user!
  for (const remark of ['Mine', 'Other'])
    await user.addAddress({ currency: 'USDT', chain: 'TRC20', address: `T${remark}`, remark })
  await open()
  pick('Address Book', /^Mine/)
  press('Confirm')
  // Posts the deletion directly and not through a method of the user, so the app's own list still
  // holds the entry, as it would after a deletion on another device.
  await user.req.connect({ url: apiPaths.user.deleteAddress + user.addressList[0]!.id, type: 'POST' })
  // Leaving the app and coming back makes the page load the addresses again, which is how it
  // learns of the deletion.
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  await settled()
  press('Address Book')
  expect([shows(/^Mine/), shows(/^Other/), field('Address').props.value]).toEqual([false, true, 'TMine'])
})

it('withdraws once for two presses, and a late success closes no other screen', async () => {
  // With a passkey the request goes out without the sheet, so presses on the button alone decide
  // how often it is sent.
  emulateSensor()
  await givePasskey(app.user, app.secrets)
  const page = await open()
  // The ledger may hold withdrawals from the start, so the test counts what is added.
  const before = movements(app.user, ['withdraw']).length
  // Held before the first press, so that the further presses and the navigation surely fall into
  // the time in which the outcome is open.
  const held = app.exchange.faults.hold('/withdraw/create')
  type('Address', 'Taddress')
  type('Amount', '50')
  press(submit)
  press(submit)
  await act(() => held.arrived)
  press(submit)
  act(() => navigator.navigate('faqPage'))
  held.release()
  await settled()
  expect(movements(app.user, ['withdraw'])).toHaveLength(before + 1)
  // The user is on another page by now, so the message names the form it belongs to, and the route
  // shows that nothing was closed.
  expect([page.toasts(), page.currentRoute()?.name]).toEqual([
    ['Withdraw: Action completed successfully'],
    'faqPage',
  ])
  expect(field('Amount').props.value).toBe('')
  // The flag lives in Biometrics and outlasts `app`. Left on, later tests would take the passkey's
  // path and wait in vain for the sheet.
  Biometrics.setIsPasskeyAvailable(false)
})

it('does not close the form of another coin that a link has opened meanwhile', async () => {
  emulateSensor()
  await givePasskey(app.user, app.secrets)
  const page = await open()
  const held = app.exchange.faults.hold('/withdraw/create')
  type('Address', 'Taddress')
  type('Amount', '50')
  press(submit)
  await act(() => held.arrived)
  // Another coin means another key, so the USDT form is unmounted while its request is still on
  // the way. The route keeps its name, which is why a check of the name alone could close the XRP
  // form.
  page.rerender(<Withdraw {...routeProps('withdrawPage', { coin: 'XRP' })} />)
  held.release()
  await settled()
  expect([page.toasts(), page.currentRoute()?.name]).toEqual([
    ['Action completed successfully'],
    'withdrawPage',
  ])
  Biometrics.setIsPasskeyAvailable(false)
})

it('withdraws once for someone who gives up waiting and enters the same again', async () => {
  emulateSensor()
  await givePasskey(app.user, app.secrets)
  const before = movements(app.user, ['withdraw']).length
  const held = app.exchange.faults.hold('/withdraw/create')
  const enter = () => {
    type('Address', 'Taddress')
    type('Amount', '50')
    press(submit)
  }
  await open()
  enter()
  await act(() => held.arrived)
  // Unmounting stands for giving up. The first request is still held, so the form that `show`
  // opens next sends the same withdrawal while the first is undecided.
  screen.unmount()
  show()
  enter()
  held.release()
  await settled()
  // One more press after the outcome must add nothing either: without an amount `canSubmit` is
  // false.
  press(submit)
  await settled()
  expect([movements(app.user, ['withdraw']).length - before, field('Amount').props.value]).toEqual([1, ''])
  Biometrics.setIsPasskeyAvailable(false)
})

it('asks for the login when the session has expired, and keeps nothing for whoever signs in there', async () => {
  const page = await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  // Ends the login but does not log out, so the form stays on the page with its input, as after an
  // expired session.
  act(() => Store.setLogin(false))
  press(submit)
  await settled()
  expect([page.currentRoute()?.name, VerificationStore.visible]).toEqual(['loginPage', false])
  expect(field('Amount').props.value).toBe('50')
  await act(() => app.session.login(trader))
  // The amount of 50 outlived the move to the login page but not the login itself, so the next
  // user finds no trace of it.
  expect([field('Address').props.value, field('Amount').props.value]).toEqual(['', ''])
})

// The chains are asked for at both moments: before the sheet opens and again when it is confirmed.
// The session ends once in each.
it.each(['Withdraw', 'Confirm'])(
  'asks for the login when the session ends after %s, while the fee is checked',
  async (name) => {
    const page = await open()
    type('Address', 'Taddress')
    type('Amount', '50')
    if (name === 'Confirm') {
      press(submit)
      await settled()
    }
    // Held only after the sheet is open in the 'Confirm' case, otherwise the check that opens it
    // would be caught instead.
    const held = app.exchange.faults.hold('/api/setting/chains')
    // The promise is dropped on purpose. It cannot settle before the release further down, so
    // awaiting it here would block the test.
    if (name === 'Confirm') act(() => void VerificationStore.submit())
    else press(submit)
    await act(() => held.arrived)
    act(() => Store.setLogin(false))
    held.release()
    await settled()
    expect([page.currentRoute()?.name, VerificationStore.visible]).toEqual(['loginPage', false])
  },
)

it('closes the sheet when the fee changes, which the sheet covers, and says why', async () => {
  const page = await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  const comeBack = async () => {
    for (const state of ['background', 'active']) act(() => Store.setAppState(state))
    await settled()
  }
  press(submit)
  await settled()
  // Such as with the code from the mail app.
  await comeBack()
  // A return to the app loads the chains again, but an unchanged fee must neither close the sheet
  // nor show a message.
  expect([VerificationStore.visible, page.toasts()]).toEqual([true, []])
  // The same chain with another fee, 30 where the usual answer says 1. The sheet hides the figure,
  // so the toast has to tell.
  answerChains({ chain: 'TRC20', chainShow: 'TRC20', mainnet: 'TRX', withdrawMax: 1000, withdrawFee: 30 })
  await comeBack()
  expect([VerificationStore.visible, figureOf('Fees'), field('Amount').props.value]).toEqual([
    false,
    '30.0000 USDT',
    '50',
  ])
  expect(page.toasts()).toEqual(['The fee has changed. Please check it before you withdraw.'])
})

it.each([
  ['passkey', 'changes under the prompt'],
  ['passkey', 'is from an earlier visit'],
  ['code', 'is from an earlier visit'],
  ['passkey', 'has changed since the page opened'],
  ['code', 'has changed since the page opened'],
])('sends nothing by %s at a fee that %s', async (proof, story) => {
  emulateSensor()
  if (proof === 'passkey') await givePasskey(app.user, app.secrets)
  const before = movements(app.user, ['withdraw']).length
  const outcome = () => [movements(app.user, ['withdraw']).length - before, VerificationStore.visible]
  // The page first learns a fee of 30. Lifting the fault after that brings back the usual fee of
  // 1, so what is shown is out of date by the time of the press.
  answerChains({ chain: 'TRC20', chainShow: 'TRC20', mainnet: 'TRX', withdrawMax: 1000, withdrawFee: 30 })
  let page = await open()
  app.exchange.faults.allow('/api/setting/chains')
  if (story === 'changes under the prompt') {
    const sign = jest.mocked(biometrics.sign).getMockImplementation()!
    // Loads the chains between the prompt and the signature, so the fee moves from 30 to 1 after
    // the check at the press has already passed.
    jest.mocked(biometrics.sign).mockImplementationOnce(async (...request) => {
      await coinOf('USDT')!.updateChains(true)
      return sign(...request)
    })
  } else if (story === 'is from an earlier visit') {
    screen.unmount()
    // The new page starts from the chains kept from the last visit and shows 30. Its own request
    // is held for 100 ms, long enough to fill in the form and press.
    setTimeout(app.exchange.faults.hold('/api/setting/chains').release, 100)
    page = show()
  }
  type('Address', 'Taddress')
  type('Amount', '50')
  expect(figureOf('Fees')).toBe('30.0000 USDT')
  press(submit)
  await settled()
  await settled()
  expect([...outcome(), figureOf('Fees')]).toEqual([0, false, '1.0000 USDT'])
  expect(page.toasts()).toEqual(['The fee has changed. Please check it before you withdraw.'])

  // The form now shows the fee of 1, so the same press is an agreement to it. The passkey sends at
  // once, while the code still has to be entered in the sheet.
  press(submit)
  await settled()
  expect(outcome()).toEqual(proof === 'passkey' ? [1, false] : [0, true])
  Biometrics.setIsPasskeyAvailable(false)
})

it.each([
  ['wants no tag any more', true, false],
  ['now wants a tag', false, true],
])('asks for no code when the chain %s', async (_, before, now) => {
  const answer = (withdrawTag: boolean) =>
    answerChains({ chain: 'A', chainShow: 'A', mainnet: 'a', withdrawMax: 1000, withdrawTag })
  answer(before)
  const page = await open()
  type('Address', 'raddress')
  type('Amount', '50')
  // The field exists only while the chain asks for a tag, so there is nothing to type into in the
  // other case.
  if (before) type('Tag', '4711')
  answer(now)
  press(submit)
  await settled()
  // Neither answer names a fee, so the fee counts as unchanged and the message speaks of the
  // terms.
  expect([VerificationStore.visible, page.toasts()]).toEqual([
    false,
    ['The terms have changed. Please read them again.'],
  ])
  // The form has taken over the new chain record, so the comparison now holds and the sheet opens.
  press(submit)
  await settled()
  expect(VerificationStore.visible).toBe(true)
})

it('opens no sheet for another network when the chosen one has been taken away', async () => {
  // Both share the chain 'EVM' and differ in mainnet. The address is kept because it belongs to
  // the chain, but the check looks for the mainnet 'Gone', finds none and stops the request.
  const [gone, left] = ['Gone', 'Left'].map((name) => ({ chain: 'EVM', chainShow: name, mainnet: name }))
  answerChains(gone!, left!)
  const page = await open()
  type('Address', '0xaddress')
  type('Amount', '50')
  answerChains(left!)
  press(submit)
  await settled()
  expect([!!button('Network, Left'), field('Address').props.value]).toEqual([true, '0xaddress'])
  expect([VerificationStore.visible, page.toasts()]).toEqual([
    false,
    ['The terms have changed. Please read them again.'],
  ])
})

const goBack = () => press(/^Back/)
const followLink = () => act(() => navigator.navigate('faqPage'))

it.each([
  ['/user/detail', 'going back', goBack],
  ['/api/setting/chains', 'going back', goBack],
  ['/api/setting/chains', 'a page over the form', followLink],
])(
  'while %s is awaited for the passkey, takes no other amount, and %s calls it off',
  async (path, _, leave) => {
    emulateSensor()
    await givePasskey(app.user, app.secrets)
    await open()
    type('Address', 'Taddress')
    type('Amount', '500')
    const before = movements(app.user, ['withdraw']).length
    const held = app.exchange.faults.hold(path)
    // Without this the user's record is already there, and the press would not ask for
    // '/user/detail' at all.
    app.session.user!.profile.forget()
    press(submit)
    await act(() => held.arrived)
    // While the request is being prepared the form is held, so 500 stays. Otherwise the field
    // could show 50 while 500 is sent.
    type('Amount', '50')
    expect(field('Amount').props.value).toBe('500')
    leave()
    held.release()
    await settled()
    // Counted after the release, because the answer that arrives late is what could still set off
    // the withdrawal.
    expect(movements(app.user, ['withdraw'])).toHaveLength(before)
    Biometrics.setIsPasskeyAvailable(false)
  },
)

it.each([
  ['leads to the page that creates one', '', () => {}, ['fundPage', false]],
  ['opens the sheet if it has just been created', 'created', () => {}, ['withdrawPage', true]],
  ['does neither over another page', '', followLink, ['faqPage', false]],
])('without a fund password %s', async (_, digest, meanwhile, outcome) => {
  app.user.fundPasswordDigest = ''
  // Lets the app learn the first state of the record. The change to the digest below then happens
  // on the exchange alone, and only the held answer can tell of it.
  await act(() => app.session.user!.keepUpdate())
  const page = await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  app.user.fundPasswordDigest = digest
  const held = app.exchange.faults.hold('/user/detail')
  app.session.user!.keepUpdate()
  press(submit)
  await act(() => held.arrived)
  meanwhile()
  held.release()
  await settled()
  expect([page.currentRoute()?.name, VerificationStore.visible]).toEqual(outcome)
})

it('waits for a record that has not come yet before it asks for a fund password', async () => {
  app.user.fundPasswordDigest = ''
  // Refused before the new login, so the session starts without a user record. The press after
  // `allow` has to fetch it before it can decide.
  app.exchange.faults.refuse('/user/detail')
  app.session.logout()
  await app.session.login(trader)
  const page = await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  app.exchange.faults.allow('/user/detail')
  press(submit)
  await settled()
  expect([page.currentRoute()?.name, VerificationStore.visible]).toEqual(['fundPage', false])
})

it('opens the sheet when the record says nothing of a fund password', async () => {
  app.exchange.faults.refuse('/user/detail', { text: '{"code":200,"user":{"userId":1}}' })
  app.session.logout()
  await app.session.login(trader)
  await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  press(submit)
  await settled()
  // What the answer leaves out is not read as a missing password: `pw_w` is 0, and the user is not
  // sent to fundPage.
  expect([app.session.user!.pw_w, VerificationStore.visible]).toEqual([0, true])
})

it('sends nothing from the sheet when the fee has changed', async () => {
  await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  press(submit)
  await settled()
  // Replaces the sending itself, so the calls can be counted and nothing reaches the exchange.
  const send = jest.spyOn(app.session.wallet!.withdrawCoin, 'req_v2').mockResolvedValue(undefined)
  // Copies the usual chains and changes the fee alone, so nothing but the fee can be the cause of
  // what follows.
  answerChains(...chainsOf('USDT').map((one) => ({ ...one, withdrawFee: 30 })))
  await act(VerificationStore.submit)
  expect([VerificationStore.visible, figureOf('Fees')]).toEqual([false, '30.0000 USDT'])
  press(submit)
  await settled()
  // Opening the sheet again at the fee of 30 sends nothing yet; the one call comes with the
  // confirmation after it.
  expect(send).not.toHaveBeenCalled()
  await act(VerificationStore.submit)
  expect(send).toHaveBeenCalledTimes(1)
})

it('empties the amount after an unknown outcome', async () => {
  await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  press(submit)
  await settled()
  // A rejection without a reason leaves open whether the withdrawal was created. With the amount
  // gone, a quick second press cannot repeat it.
  jest.spyOn(app.session.wallet!.withdrawCoin, 'req_v2').mockRejectedValue(undefined)
  await act(VerificationStore.submit)
  expect(field('Amount').props.value).toBe('')
})

it('closes the sheet of a withdrawal whose form says something else, such as a late scan, or is replaced by a link', async () => {
  const page = await open()
  type('Amount', '50')
  // In the second round the sheet of the first is still open for 'Taddress', so typing 'Tother'
  // has to close it before a new one may carry the new address.
  for (const address of ['Taddress', 'Tother']) {
    type('Address', address)
    expect(VerificationStore.visible).toBe(false)
    press(submit)
    await settled()
    expect(sheetFields()).toMatchObject({ address })
  }
  page.rerender(<Withdraw {...routeProps('withdrawPage', { coin: 'XRP' })} />)
  expect(VerificationStore.visible).toBe(false)
})

it('takes the networks away when a link opens another page', async () => {
  await open()
  press(/^Network/)
  expect(shows('Select Network')).toBe(true)
  act(() => navigator.navigate('faqPage'))
  await settled()
  expect(shows('Select Network')).toBe(false)
})

it('draws while the wallet is empty, and loads the chains when the coin comes', async () => {
  app.session.logout()
  await open()
  type('Address', 'Taddress')
  type('Amount', '5')
  // Without a wallet there is no record and no chain, so the amount meets no limit and the fee is
  // unknown, shown as dashes and not as 0.
  expect([field('Amount').props.value, figureOf('Fees')]).toEqual(['5', '-- USDT'])
  expect(button(submit)).toBeDisabled()
  await act(() => app.session.login(trader))
  await settled()
  expect(button('Network, TRC20')).toBeTruthy()
})

it('waits for the chains, and keeps what was typed meanwhile', async () => {
  // The refusal is meant for one request, so the attempt after `reconnect` gets the usual answer
  // without a call of `allow`.
  app.exchange.faults.refuse('/api/setting/chains', { status: 500 }, 1)
  await open()
  type('Address', 'Taddress')
  type('Amount', '50')
  expect([figureOf('Fees'), figureOf('Minimum Withdraw'), shows('Try again')]).toEqual([
    '-- USDT',
    '-- USDT',
    true,
  ])
  expect([button(submit), button('Max')].map((each) => each.props.accessibilityState.disabled)).toEqual([
    true,
    true,
  ])
  await reconnect()
  // The address was typed while no chain was known. It is kept as one for the first chain that
  // arrives, whereas a later change of chain would drop it.
  expect([figureOf('Fees'), field('Address').props.value, field('Amount').props.value]).toEqual([
    '1.0000 USDT',
    'Taddress',
    '50',
  ])
  expect(button(submit)).toBeEnabled()
})

it('takes new fees into the open page, also when the app comes back, and keeps network and address', async () => {
  const chain = (name: string, withdrawFee: number) => ({
    chain: name,
    chainShow: name,
    mainnet: name,
    withdrawFee,
  })
  answerChains(chain('A', 1.5), chain('B', 2))
  await open()
  // The first visit leaves the chains behind, so the next one can draw a fee before its own
  // request is answered.
  screen.unmount()

  // The order is turned round as well. A page that simply took the first chain would show 30 and
  // not 40.
  answerChains(chain('B', 30), chain('A', 40))
  // Not awaited yet, so the next line sees the fee of the last visit, 1.5, and the address is
  // typed before the new answer.
  const opening = open()
  expect(figureOf('Fees')).toBe('1.5000 USDT')
  type('Address', 'Taddress')
  await opening
  expect([figureOf('Fees'), field('Address').props.value]).toEqual(['40.0000 USDT', 'Taddress'])

  answerChains(chain('A', 50), chain('B', 60))
  for (const state of ['background', 'active']) act(() => Store.setAppState(state))
  await settled()
  expect([figureOf('Fees'), field('Address').props.value]).toEqual(['50.0000 USDT', 'Taddress'])
})

it('opens support when the sheet asks for it', async () => {
  const page = await open()
  act(() => VerificationStore.setIsNeedGotoContractUs(true))
  // The flag is a single request: it has to be false again after the navigation, or it would lead
  // to support once more.
  expect([page.currentRoute()?.name, VerificationStore.isNeedGotoContractUs]).toEqual(['supportPage', false])
})

it('takes one scanned text for each opening of the scanner', async () => {
  await open()
  for (const address of ['tron:Tfirst?amount=1', 'Tagain']) {
    press('Scan QR code')
    const { onBarcodeScanned } = (await screen.findByTestId('camera')).props
    act(() => {
      // The empty reading is passed over, the next one is taken, and the third comes too late
      // although the camera reports it in the same moment.
      for (const data of ['', address, 'Tstranger']) onBarcodeScanned({ data })
    })
    // Calls the handler kept from before the scanner closed, as a camera might with a last frame.
    act(() => onBarcodeScanned({ data: 'Tlate' }))
    expect(field('Address').props.value).toBe(address)
    expect(screen.queryByTestId('camera')).toBeNull()
  }
})

it('says why the scanner stays shut', async () => {
  const page = await open()
  // A real answer serves as the base, so the mocked one has all its fields and differs only in the
  // two that matter.
  const granted = await Camera.getCameraPermissionsAsync()
  jest
    .mocked(Camera.getCameraPermissionsAsync)
    .mockResolvedValueOnce({ ...granted, granted: false, canAskAgain: false })
  press('Scan QR code')
  await settled()
  expect(page.toasts()).toEqual([expect.stringMatching(/camera access/)])
  expect(screen.queryByTestId('camera')).toBeNull()
})
