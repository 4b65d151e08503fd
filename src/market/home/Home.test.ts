/*
 * Starts the app, logs a trader in and checks that ETH added on the exchange side reaches the
 * wallet after `Home.getWalletCrypto`: 4 becomes 5.
 */
import { passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { Home } from './Home'

it('loads the balances again when the network is back', async () => {
  const app = await startApp()
  await app.session.login(trader)
  const { wallet } = app.session
  await passes(() => expect(wallet!.toObj.ETH?.money).toBe(4))
  app.exchange.users.all[0]!.spot.add('ETH', 1)
  Home.getWalletCrypto()
  await passes(() => expect(wallet!.toObj.ETH!.money).toBe(5))
  await endApp(app)
})
