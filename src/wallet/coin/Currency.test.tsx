/*
 * Runs the coin page against a simulated exchange. A test books ledger notes or makes a request
 * fail, renders the page with `open`, then reads the figures, toasts and list rows that result.
 * The wallet app starts anew before each test and ends after it, so balances and faults don't
 * carry over. Only the sums of `balanceFigures` are checked without rendering.
 */
import { MONEY_OUT, note } from '@exchange/ledger'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { reaction } from 'mobx'
import { FlatList } from 'react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { press, settled, shows } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { soon } from '@/testing/soon'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { balanceFigures } from './balanceFigures'
import { Currency } from './Currency'

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

async function open(coin: string) {
  const page = renderScreen(<Currency {...routeProps('currencyPage', { coin })} />, { route: 'currencyPage' })
  await settled()
  return page
}

/**
 * Without a status the note gets 1, which the row shows as a success; the tests below pass 0 for
 * pending and 2 for failed.
 */
const withdraw = (money: number, status = 1, currency = 'HBAR') =>
  note(app.user, ['withdraw'], { type: MONEY_OUT, currency, money, explain: 'Withdrawal', status })
const list = () => screen.UNSAFE_getByType(FlatList)

// In plain floating point 0.1 + 0.7 is 0.7999999999999999, which would be cut to 0.79. In the
// second case 3000.009 is cut to 3000.00 and 2000.009 to 2000.00 before the share is taken: 2000 ×
// 100 / 3000 = 66.67. The empty record has a scale of 0, hence the total '0', and its shares must
// not divide by zero.
it.each([
  [{ money: 0.1, frozen: 0.7, scale: 2 }, '0.80', ['0.10', '12.50'], ['0.70', '87.50']],
  [{ money: 2000.009, frozen: 1000, scale: 2 }, '3000.00', ['2,000.00', '66.67'], ['1,000.00', '33.33']],
  [{}, '0', ['0.00', '0.00'], ['0.00', '0.00']],
])('adds up %j exactly', (record, total, available, frozen) => {
  const figures = balanceFigures(record, 2)
  expect([figures.total, Object.values(figures.available), Object.values(figures.frozen)]).toEqual([
    total,
    available,
    frozen,
  ])
})

it('values a record in the fiat currency, and marks what is pending or has failed', async () => {
  withdraw(100)
  withdraw(200, 0)
  withdraw(300, 2)
  await open('HBAR')
  // At a rate of 0.712 the 100 HBAR are worth 71.20 CNY. The 200 would be worth 142.40, but a
  // pending row has the word in place of a value.
  expect([shows('71.20 CNY'), shows('142.40 CNY'), shows('Pending')]).toEqual([true, false, true])
  expect(screen.getByText('- 300.000000')).toHaveStyle({ textDecorationLine: 'line-through' })
})

it('gives a record no value while the price is unknown', async () => {
  app.exchange.faults.refuse('/currency/rates')
  // The wallet from `beforeEach` already has its rates, so a new login is needed for one that
  // meets the refusal.
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  withdraw(100)
  await open('HBAR')
  expect(shows('-- CNY')).toBe(true)
})

it('starts at the first page at every return, also after the end', async () => {
  // With 15 rows to a page, 20 records make a full page and a short one of 5, which ends the list.
  for (let money = 1; money <= 20; money += 1) withdraw(money)
  await open('HBAR')
  const scrollToEnd = async () => {
    fireEvent(list(), 'endReached')
    await settled()
    return list().props.data.length
  }
  expect(await scrollToEnd()).toBe(20)
  act(() => navigator.navigate('faqPage'))
  // Booked while another page is in front. After the return the list must hold one page of 15
  // again, and only the next scroll brings all 21.
  withdraw(21)
  act(() => navigator.goBack())
  await settled()
  expect(list().props.data).toHaveLength(15)
  expect(await scrollToEnd()).toBe(21)
})

it('repeats a failed load without the overlay, and only while the page is in front', async () => {
  app.exchange.faults.refuse('deposit-withdraw')
  const load = jest.spyOn(app.session.wallet!, 'getDepositWithdrawHistory')
  await open('BTC')
  const overlay = jest.fn()
  // A reaction runs on later changes and not when it is set up, so an overlay shown while the page
  // opened doesn't count.
  const stopWatching = reaction(() => Store.loading, overlay)
  const before = load.mock.calls.length
  await act(() => soon(() => load.mock.calls.length > before))
  act(() => navigator.navigate('faqPage'))
  const loads = load.mock.calls.length
  // Real time passes with the page behind another one, and the number of loads must stay as it
  // was.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1300)))
  expect(load).toHaveBeenCalledTimes(loads)
  expect(overlay).not.toHaveBeenCalled()
  stopWatching()
})

it('shows the next user nothing of the one before', async () => {
  await open('BTC')
  expect(shows('0.50000000')).toBe(true)
  // The second user has another BTC balance and no records, so any figure or row left over from
  // the first one would show.
  const next = Object.assign(app.exchange.users.create('Other-2026'), { email: 'ana@mail.test' })
  next.spot.add('BTC', 0.02)
  await act(async () => app.session.logout())
  await act(() => app.session.login({ account: next.email, password: 'Other-2026' }))
  await settled()
  expect([shows('0.50000000'), shows('0.02000000'), list().props.data]).toEqual([false, true, []])
})

it('says that a coin does not allow something only when it is known', async () => {
  // The refusal leaves it unknown whether HBAR can be deposited, which must not be taken for a no.
  app.exchange.faults.refuse('/setting/recharge-currency')
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  const page = await open('HBAR')
  press('Deposit')
  expect([page.toasts(), page.currentRoute()?.name]).toEqual([[], 'depositPage'])
})

it('says what a coin does not allow', async () => {
  const page = await open('HBAR')
  // Three presses give two toasts, because `handleTrade` has a message of its own for USDT only.
  for (const name of ['Withdraw', 'Trade', 'Info']) press(name)
  expect(page.toasts()).toEqual([
    expect.stringMatching(/^Withdrawal is not supported for HBAR/),
    expect.stringMatching(/unavailable/),
  ])
})
