/*
 * Renders the earn tab against a test exchange that can refuse chosen requests, and checks which
 * parts of the tab appear. `look` reports five flags in a fixed order, which every case compares
 * as a whole.
 */
import { act } from '@testing-library/react-native'
import { reconnect, settled, shows } from '@/testing/formActs'
import { renderScreen } from '@/testing/renderScreen'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { AssetsEarn } from './AssetsEarn'

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

const parts = ['earn/asset/list', 'order/current/list', 'earn/interest']
const explore = 'Explore More Earn Product'
/** The total, its fiat value, the interest, an order, and the way to the catalogue. */
const look = () => [
  shows(/^\d+,\d{3}\.\d{4}$/),
  shows(/^≈ \$[\d,.]+ /),
  shows(/^\$\d/),
  shows('BTC'),
  shows(explore),
]

// The requests are refused only after `startWallet`, so what was loaded by then has to stay. The
// last flag is false because the way to the catalogue belongs to an empty list.
it('keeps money, interest and orders after a failed refresh', async () => {
  for (const part of parts) app.exchange.faults.refuse(part)
  renderScreen(<AssetsEarn isFocused />, { route: 'assetsTab' })
  await settled()
  expect(look()).toEqual([true, true, true, true, false])
})

// Logging out and in again after the refusal makes the session start without rates. Interest and
// orders don't depend on them and still show.
it('has no total before it knows the prices', async () => {
  app.exchange.faults.refuse('/home/currency/rates')
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  renderScreen(<AssetsEarn isFocused />, { route: 'assetsTab' })
  await settled()
  expect(look()).toEqual([false, false, true, true, false])
})

// The fifth flag matters most here: holdings that failed to load must not look like an empty
// account, so a retry is offered instead of the catalogue. Once the requests are allowed,
// reconnecting alone brings everything back.
it('doesn’t take what has not come for nothing', async () => {
  for (const part of parts) app.exchange.faults.refuse(part)
  await act(async () => {
    app.session.logout()
    await app.session.login(trader)
  })
  renderScreen(<AssetsEarn isFocused />, { route: 'assetsTab' })
  await settled()
  expect([...look(), shows('Try again')]).toEqual([false, false, false, false, false, true])
  for (const part of parts) app.exchange.faults.allow(part)
  await reconnect()
  expect(look()).toEqual([true, true, true, true, false])
})
