import { Exchange } from '@exchange/Exchange'
import { type Launcher, launch } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { answered } from './soon'

declare const forgetCookies: () => void

export const trader = { account: 'trader@yavro.test', password: 'Trade-2026' }

const secrets = new Map<string, string>()
let running: Launcher | undefined

/** A phone's secure store. The test runner's mock stores nothing. */
function emulateSecureStore() {
  secrets.clear()
  jest.spyOn(secureStore, 'get').mockImplementation(async (_, name) => secrets.get(name) ?? null)
  jest.spyOn(secureStore, 'set').mockImplementation(async (_, name, value) => {
    secrets.set(name, value)
  })
  jest.spyOn(secureStore, 'remove').mockImplementation(async (_, name) => {
    secrets.delete(name)
  })
  return secrets
}

/** The app in front on a new phone, and an exchange for it alone. */
export async function startApp() {
  const exchange = await Exchange.start({ seed: 1 })
  forgetCookies()
  const secrets = emulateSecureStore()
  for (const key of ['_user_status', '_user_token', '_user_detail', '_user_id'])
    await keyValueStore.removeItem(key)
  Storage.storage(keyValueStore)
  Core.Req.setDomain(exchange.url)
  return { exchange, secrets, ...restartApp() }
}

/** Simulates a restart of the process: only the device's storage survives. */
export function restartApp() {
  running?.stop()
  Store.setLogin(false)
  Store.setToken(null)
  Store.setAppState('active')
  const launcher = launch()
  running = launcher
  return { launcher, session: launcher.user }
}

/** Signs out, stops the app and closes the exchange. */
export async function endApp({
  exchange,
  session,
}: Pick<Awaited<ReturnType<typeof startApp>>, 'exchange' | 'session'>) {
  session.logout()
  // A response that the test still holds must not block the clean-up.
  await answered().catch(() => {})
  running?.stop()
  await exchange.stop()
}

/** Solves a picture captcha the way a person would. */
export function captcha(exchange: Exchange, vHash = 'abcd1234') {
  return { vHash, vCode: exchange.users.codes.picture(vHash) }
}
