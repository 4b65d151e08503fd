import { stopClock } from '@/testing/soon'
import { startApp, trader } from '@/testing/startApp'
import { Home } from './Home'

it('loads the wallet again until it has coins or its owner leaves', async () => {
  const { exchange, launcher, session } = await startApp()
  await session.login(trader)
  const reload = jest.spyOn(launcher, 'reloadWallet')
  stopClock()
  Home.getWalletCrypto()
  jest.advanceTimersByTime(2100)
  expect(reload).toHaveBeenCalledTimes(1)
  session.logout()
  jest.advanceTimersByTime(5000)
  expect([reload.mock.calls.length, session.wallet]).toEqual([1, null])
  jest.useRealTimers()
  await exchange.stop()
})
