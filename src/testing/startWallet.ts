import { answered } from './soon'
import { startApp, trader } from './startApp'

/** The trader signed in, with the coins in the wallet. No engine runs. */
export async function startWallet() {
  const app = await startApp()
  await app.launcher.app.start()
  await app.session.login(trader)
  await answered()
  return { ...app, user: app.exchange.users.all[0]! }
}

export type WalletApp = Awaited<ReturnType<typeof startWallet>>
