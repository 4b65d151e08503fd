/*
 * Runs the transfer screen against a test app with a simulated exchange and checks what the user
 * sees together with where the money is. Each test opens the page through `open`, acts by visible
 * labels and compares the form, the toasts or the balances. Answers can be held or refused by
 * path, which lets a test leave the page, log out or change user while a request is under way. A
 * held request must be released before the final `settled`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Fragment } from 'react'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import type { ParamsOf } from '@/navigation/route/routeNames'
import { button, pick, press, reconnect, settled, shows, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { Transfer } from './Transfer'

let app: WalletApp
// A new app for each test keeps moved money and pending faults from reaching the next one.
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

const transfer = (params?: ParamsOf<'transferPage'>) => <Transfer {...routeProps('transferPage', params)} />
const open = (params?: ParamsOf<'transferPage'>) => renderScreen(transfer(params), { route: 'transferPage' })
/**
 * Hidden elements count too, because the amount is also read while the success dialog lies over
 * the form.
 */
const amount = () => screen.getByPlaceholderText('0', { includeHiddenElements: true })
const enter = (text: string) => type('Amount', text)
/**
 * Reads the user's margin balance rather than the screen, so a second transfer cannot go
 * unnoticed: 5000 at first, 5100 after one transfer of 100.
 */
const margin = () => app.user.margin.free('USDT').toNumber()

it('takes all that is available and nothing more', () => {
  open()
  // The rows build on each other. The first loses its comma and letter and is cut to four
  // decimals, which equals the balance and is allowed. The second is no number, so the first row's
  // amount stays. The third exceeds the balance by 0.0001 and is marked, not capped. The last
  // leaves nothing to send.
  const typed = [
    ['2,5a000.00009', '25000.0000', true],
    ['1.2.3', '25000.0000', true],
    ['25000.0001', '25000.0001', false],
    ['x', '', false],
  ] as const
  for (const [text, shown, isAllowed] of typed) {
    enter(text)
    expect([amount().props.value, !button('Confirm Transfer').props.accessibilityState.disabled]).toEqual([
      shown,
      isAllowed,
    ])
  }
})

it('offers USDT when neither side is the earn account, also after a return', async () => {
  const page = open({ coin: 'XRP', defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
  expect(shows('Spot Available (XRP): 3000.00000000')).toBe(true)
  pick(/^To, /, 'Margin Account')
  press('Deposit')
  // Coming back to the page sets the earn coin to the route's XRP again, yet the margin account
  // must still show USDT.
  act(() => navigator.goBack())
  expect(shows('Spot Available (USDT): 25000.0000')).toBe(true)
  await waitFor(() => expect(shows('Select Account')).toBe(false))

  // Choosing another account resets the earn coin to USDT, so the XRP restored by the return must
  // not reappear.
  pick(/^To, /, 'Earn Account')
  expect(shows(/\(USDT\)/)).toBe(true)
  // The picker chooses the coin that the route already names.
  page.rerender(transfer({ coin: 'XRP' }))
  // The new parameters name no account, so the earn account stays; they are a new object, so XRP
  // is applied although the route named it before.
  expect([shows(/\(XRP\)/), shows('Earn Account')]).toEqual([true, true])
})

it('shows the account for which it is opened once more', () => {
  const page = open({ coin: 'USDT' })
  press('Swap accounts')
  // Parameters that name a destination replace both the account and the direction, which undoes
  // the swap.
  page.rerender(transfer({ coin: 'XRP', defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING }))
  expect([button(/^To, /).props.accessibilityLabel, shows(/\(XRP\)/)]).toEqual(['To, Earn Account', true])
})

it('comes up turned round for orders that are paid from spot, also when it is opened again', () => {
  const toSpot = { coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.MARGIN, isToSpot: true }
  const page = open(toSpot)
  const sides = () => [/^From, /, /^To, /].map((name) => button(name).props.accessibilityLabel)
  expect(sides()).toEqual(['From, Margin Account', 'To, Spot Account'])
  press('Swap accounts')
  // The copy has the same contents but another identity, and that is what useTransfer compares, so
  // the direction swapped by hand is set back.
  page.rerender(transfer({ ...toSpot }))
  expect(sides()).toEqual(['From, Margin Account', 'To, Spot Account'])
  page.rerender(transfer({ coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.MARGIN }))
  expect(sides()).toEqual(['From, Spot Account', 'To, Margin Account'])
})

it('moves once for two presses, and leads to where the money went', async () => {
  const page = open()
  enter('100')
  press('Confirm Transfer')
  press('Confirm Transfer')
  // A swap during sending must have no effect: the dialog takes its history link from the form's
  // current direction and would otherwise offer the spot history.
  press('Swap accounts')
  await settled()
  expect([margin(), amount().props.value]).toEqual([5100, ''])
  fireEvent.press(screen.getByText('See Margin History'))
  expect(page.currentRoute()?.name).toBe('marginHistoryNew')
})

type Page = ReturnType<typeof open>
/**
 * Both ways of giving up mount a new form whose own state knows nothing of the pending request, so
 * only the guard shared outside the component can stop the second transfer.
 */
const leaveAndReturn = (page: Page) => {
  act(() => navigator.goBack())
  page.unmount()
  return open()
}
const openAnew = (page: Page) => {
  page.rerender(<Fragment />)
  page.rerender(transfer())
  return page
}

it.each([
  ['goes back', leaveAndReturn],
  ['uses the back and forward buttons of the browser, which open the same screen anew', openAnew],
])('moves once for someone who gives up waiting, %s and enters the same again', async (_, giveUp) => {
  const page = open()
  // The request reaches the exchange but stays unanswered until release, which leaves time to give
  // up and enter the same again.
  const held = app.exchange.faults.hold('/transfer/in')
  enter('100')
  press('Confirm Transfer')
  await act(() => held.arrived)
  const next = giveUp(page)
  enter('100')
  press('Confirm Transfer')
  held.release()
  await settled()
  // Success comes as a toast because the form that sent the money is no longer in front.
  expect([margin(), next.toasts(), amount().props.value]).toEqual([5100, ['Transfer completed'], ''])
  // Once the outcome is known, the same amount may be moved on purpose, from 5100 to 5200.
  enter('100')
  press('Confirm Transfer')
  await settled()
  expect(margin()).toBe(5200)
})

it('tells of a transfer whose session ends before the answer', async () => {
  const page = open()
  const held = app.exchange.faults.hold('/transfer/in')
  enter('100')
  press('Confirm Transfer')
  await act(() => held.arrived)
  // The money has moved, but the session ends before the answer, so the user must hear of an
  // uncertain outcome instead of nothing.
  act(() => Store.setLogin(false))
  held.release()
  await settled()
  expect([margin(), page.toasts()]).toEqual([5100, [expect.stringMatching(/^It may have gone through/)]])
})

it('tells the next user of no success, however late the new balance comes', async () => {
  const page = open({ defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
  await settled()
  // sendTransfer waits for the earn balance before it reports success. Holding that reload lets
  // another login change loginTurn, after which neither dialog nor toast may appear.
  const held = app.exchange.faults.hold('earn/asset/list')
  enter('10')
  press('Confirm Transfer')
  await act(() => held.arrived)
  act(() => Store.setLogin(false))
  await act(() => app.session.login(trader))
  held.release()
  await settled()
  expect([page.toasts(), shows('Transfer completed')]).toEqual([[], false])
})

it('tells of a success without waiting for the new balance', async () => {
  open()
  // The commission account can only be a source, so the direction must be turned before the sheet
  // lists it.
  press('Swap accounts')
  pick(/^From, /, 'Commission Account')
  await settled()
  const held = app.exchange.faults.hold(apiPaths.agent.assets)
  enter('10')
  press('Confirm Transfer')
  await act(() => held.arrived)
  // The dialog must appear while the balance is still held, since only the earn account's reload
  // is awaited.
  await screen.findByText('Transfer completed')
  held.release()
  await settled()
})

it('tells how much may leave the margin account, and keeps the amount', async () => {
  const page = open()
  // Code 8001 gets its own message with the amount that may still leave. It counts as a refusal,
  // so the 100 stays in the field for correction.
  app.exchange.faults.refuse('/transfer/out', {
    text: JSON.stringify({ code: 8001, message: 'No', amount: 12.5 }),
  })
  press('Swap accounts')
  enter('100')
  press('Confirm Transfer')
  await settled()
  expect(page.toasts()).toEqual([expect.stringMatching(/still transfer is 12.5USDT/)])
  expect(amount().props.value).toBe('100')
})

it('asks for the login when the session has expired', async () => {
  const page = open()
  enter('100')
  act(() => Store.setLogin(false))
  press('Confirm Transfer')
  await settled()
  expect([page.currentRoute()?.name, margin()]).toEqual(['loginPage', 5000])
})

it('says only that the outcome is unknown while the network is down', async () => {
  const page = open({ defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
  app.exchange.faults.refuse('earn/asset', { status: 500 })
  enter('10')
  press('Confirm Transfer')
  await settled()
  // Unlike a refusal, an unknown outcome clears the amount, so that one more press cannot move the
  // money twice.
  expect([page.toasts(), amount().props.value]).toEqual([[expect.stringMatching(/^It may have/)], ''])
})

it('never makes the commission account a destination', async () => {
  // The commission account is not among the destinations, so the route's wish is ignored and the
  // margin account stands in.
  open({ defAcc: TRANSFER_ACCOUNT_TYPE.COMMISSION })
  press('To, Margin Account')
  expect(shows('Commission Account')).toBe(false)
  press('Swap accounts')
  pick(/^From, /, 'Commission Account')
  await settled()
  expect(screen.queryByLabelText('Swap accounts', { includeHiddenElements: true })).toBeNull()
})

it('takes the account that was tapped, not one that the closing sheet moves under a second tap', () => {
  open()
  pick(/^To, /, 'Earn Account')
  // This tap lands on a row of the sheet after a choice was made, and must not replace the earn
  // account.
  fireEvent.press(screen.getAllByText('Perpetual Account').at(-1)!)
  expect(button(/^To, /).props.accessibilityLabel).toBe('To, Earn Account')
})

it('waits for the balance, and never calls an unknown one insufficient', async () => {
  app.exchange.faults.refuse('earn/asset/list', { status: 500 }, 1)
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  await settled()
  app.exchange.earn.transfer(app.user, 'USDT', '50', true)
  app.exchange.faults.refuse('earn/asset/list', { status: 500 }, 1)
  open({ defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
  press('Swap accounts')
  await settled()
  enter('10')
  // An unknown balance is undefined, not zero: the amount is not marked as too much, but the
  // button stays disabled until the balance arrives.
  expect([shows('Available (USDT): --'), shows('Insufficient balance')]).toEqual([true, false])
  expect(button('Confirm Transfer')).toBeDisabled()
  await reconnect()
  expect(button('Confirm Transfer')).toBeEnabled()
})

it('tells what the earn account holds now, not at the login', async () => {
  open({ defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
  const before = app.session.earn!.indexedUserEarnAsset.USDT!.money!
  // This changes the exchange only. The app learns of the 50 when the swap makes the earn account
  // the source, which starts a reload.
  app.exchange.earn.transfer(app.user, 'USDT', '50', true)
  press('Swap accounts')
  await settled()
  expect(app.session.earn!.indexedUserEarnAsset.USDT!.money).toBeCloseTo(before + 50)
})
