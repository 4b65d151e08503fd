/*
 * Tests the form for a new address and the address book against a simulated exchange whose faults
 * can refuse, hold or lose an answer. The tests act through labels and buttons, wait with settled
 * until requests have come to rest, and then compare the screen, the toasts, the route or the
 * user's list. The app is started anew for each test, so entries and faults don't leak into the
 * next one.
 */
import { act } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { button, field, pick, press, reconnect, settled, shows, type } from '@/testing/formActs'
import { renderScreen } from '@/testing/renderScreen'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { AddAddress } from './AddAddress'
import { AddressBook } from './AddressBook'

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

/**
 * A function rather than a constant, since the user and the list have to be read at the moment of
 * the check, after a login or a save may have replaced them.
 */
const book = () => app.session.user!.addressList

/**
 * The spaces around the address are deliberate: the first test expects "rAddress" in the book,
 * which proves the trimming.
 */
function fill() {
  type('Withdraw address', ' rAddress ')
  type('Remarks', 'Savings')
}

it('has no chain while the new coin’s have failed, and demands the tag that its chain needs', async () => {
  renderScreen(<AddAddress />, { route: 'addAddressPage' })
  await settled()
  fill()
  expect(button('Confirm')).toBeEnabled()
  // The trailing 1 limits the fault to one request, so the later press on "Try again" gets a real
  // answer.
  app.exchange.faults.refuse('/api/setting/chains', { status: 500 }, 1)
  pick(/^Coin/, /^XRP/)
  await settled()
  expect(button('Confirm')).toBeDisabled()
  // The chain of the coin chosen before must go as soon as it no longer belongs to the coin;
  // otherwise XRP could be saved with TRC20.
  expect(shows('TRC20')).toBe(false)

  press('Try again')
  await settled()
  // The chains have come by now, but Ripple needs a tag, so the button stays disabled until "5 "
  // is typed, which is saved as "5".
  expect(button('Confirm')).toBeDisabled()
  type('Tag', '5 ')
  press('Confirm')
  await settled()
  expect(book()).toMatchObject([{ currency: 'XRP', chain: 'Ripple', address: 'rAddress', withdrawTag: '5' }])
})

it('keeps nothing for the next user, and saves no tag that it doesn’t show any more', async () => {
  renderScreen(<AddAddress />, { route: 'addAddressPage' })
  fill()
  // The login state ends and a user logs in again while the form stays mounted, which must empty
  // the fields.
  act(() => Store.setLogin(false))
  await act(() => app.session.login(trader))
  await settled()
  expect(field('Remarks').props.value).toBe('')

  pick(/^Coin/, /^XRP/)
  await settled()
  // The tag is typed while XRP shows the field. Bitcoin hides it, and the state still holds "5",
  // so the saved entry must have an empty tag instead.
  type('Tag', '5')
  pick(/^Coin/, /^BTC/)
  await settled()
  fill()
  press('Confirm')
  await settled()
  expect(book()).toMatchObject([{ currency: 'BTC', withdrawTag: '' }])
})

it('drops the late chains of an earlier coin, and a late success closes no other screen', async () => {
  const chains = app.exchange.faults.hold('/api/setting/chains')
  const page = renderScreen(<AddAddress />, { route: 'addAddressPage' })
  // Waits until the request for the first coin is really under way; picking BTC before that would
  // leave no late answer to drop.
  await act(() => chains.arrived)
  pick(/^Coin/, /^BTC/)
  setTimeout(chains.release, 100)
  await settled()
  fill()
  press('Confirm')
  // The user leaves before the save is answered. The toast must still appear, while the step that
  // closes the form must not take faqPage away.
  act(() => navigator.navigate('faqPage'))
  await settled()
  expect(book()).toMatchObject([{ currency: 'BTC', chain: 'Bitcoin' }])
  expect([page.toasts(), page.currentRoute()?.name]).toEqual([['Action completed successfully'], 'faqPage'])
})

it('deletes only after the question, and keeps an entry that the server kept', async () => {
  await app.session.user!.addAddress({ currency: 'BTC', chain: 'Bitcoin', address: 'bc1q', remark: 'Cold' })
  const page = renderScreen(<AddressBook />, { route: 'addressPage' })
  await settled()
  app.exchange.faults.refuse('/withdraw-address/delete', { status: 500 }, 1)
  // The passes run in order on one entry. Cancel keeps it, the first Confirm meets the single
  // refusal and keeps it too, and the second Confirm removes it. The question is gone after each
  // pass, and just one success toast is left at the end.
  for (const [answer, isListed] of [
    ['Cancel', true],
    ['Confirm', true],
    ['Confirm', false],
  ] as const) {
    press('Delete')
    press(answer)
    await settled()
    expect([shows('Cold'), shows(/Are you sure/)]).toEqual([isListed, false])
  }
  expect(page.toasts()).toEqual(['Action completed successfully'])
})

it('asks for the book until it has come, and doesn’t take it for an empty one', async () => {
  await app.session.user!.addAddress({ currency: 'USDT', chain: 'TRC20', address: 'Tmine', remark: 'Mine' })
  // Without a count the refusal lasts until allow is called, so the list stays unknown through the
  // new login and the opening of the page.
  app.exchange.faults.refuse('/withdraw-address/list')
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  renderScreen(<AddressBook />, { route: 'addressPage' })
  await settled()
  expect([shows('Mine'), shows('Try again')]).toEqual([false, true])
  app.exchange.faults.allow('/withdraw-address/list')
  await reconnect()
  expect([shows('Mine'), shows('Try again')]).toEqual([true, false])
})

it('leads to the login when the session has expired, and keeps the entry', async () => {
  await app.session.user!.addAddress({ currency: 'BTC', chain: 'Bitcoin', address: 'bc1q', remark: 'Cold' })
  const page = renderScreen(<AddressBook />, { route: 'addressPage' })
  await settled()
  act(() => Store.setLogin(false))
  press('Delete')
  press('Confirm')
  await settled()
  // The expired login turns the confirmation into a move to the login page, and no deletion
  // reaches the book.
  expect([page.currentRoute()?.name, book()]).toMatchObject(['loginPage', [{ remark: 'Cold' }]])
})

it('shows what came of a deletion without an answer', async () => {
  await app.session.user!.addAddress({ currency: 'BTC', chain: 'Bitcoin', address: 'bc1q', remark: 'Cold' })
  renderScreen(<AddressBook />, { route: 'addressPage' })
  await settled()
  // The request fails for the app although the deletion took place, so the list has to follow the
  // server and not the failed call.
  app.exchange.faults.loseAnswer('/withdraw-address/delete')
  press('Delete')
  press('Confirm')
  await settled()
  expect(shows('Cold')).toBe(false)
})
