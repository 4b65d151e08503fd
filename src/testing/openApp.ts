import type { Exchange } from '@exchange/Exchange'
import { yiDunImageVerify } from '@/auth/captcha/yiDunImageVerify'
import { setup } from '@/core/app/setup'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'
import type { ScreenName } from '@/navigation/route/routeNames'
import { answered, soon } from './soon'
import { endApp, startApp, trader } from './startApp'

type Options = {
  isSignedIn?: boolean
  /** The page in front; the sockets pass on only what it shows. */
  page?: ScreenName
  /** Sets the exchange up before the app asks it anything. */
  prepare?: (exchange: Exchange) => void
}

/**
 * The whole app after start-up, with every engine running and the trader signed in. The market moves only
 * with `exchange.tick()`. Call it once per file, because the global store keeps the products.
 */
export async function openApp({ isSignedIn = true, page = 'homeTab', prepare }: Options = {}) {
  const app = await startApp()
  const { exchange, launcher, session, secrets } = app
  prepare?.(exchange)
  process.env.EXPO_PUBLIC_DOMAIN = exchange.url
  PageView.setPage(page)
  await setup()
  yiDunImageVerify.registerCallBack()
  await soon(() => Store.cfd)
  await QuoteSubscription.subscribeSpotPerp()
  await soon(() => Store.spot && Store.perpetual)
  QuoteSubscription.setIsLockSwitchTab(false)
  Store.setLoading(false)

  const signIn = async () => {
    await session.login(trader)
    await answered()
  }
  await (isSignedIn ? signIn() : answered())
  return {
    exchange,
    launcher,
    session,
    secrets,
    user: exchange.users.all[0]!,
    signIn,
    end: () => endApp(app),
  }
}

export type OpenApp = Awaited<ReturnType<typeof openApp>>
