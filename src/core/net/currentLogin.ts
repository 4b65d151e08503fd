import i18next from 'i18next'
import { observable, runInAction, untracked, when } from 'mobx'
import { Store } from '../Store'
import { apiPaths } from './apiPaths'

/**
 * One rule for user data: it is dropped if the login that requested it has ended. The REST client applies the
 * rule to every response, the private channel to every frame.
 */

/** The rejection of a request whose response arrived after its user signed out. */
export class LoginEnded extends Error {
  /** The login is that of the request, if one was sent. */
  constructor(readonly loginTurn?: number) {
    super(i18next.t('network.loadFail'))
  }
}

/** Untracked: a reaction that sends a request must not run again at every login because of that. */
const isSignedIn = () => untracked(() => Store.login)

/** Captures the current login. The returned function tells whether that login is still active. */
export function currentLogin(): () => boolean {
  const [wasSignedIn, loginTurn] = [isSignedIn(), Store.loginTurn]
  return () => wasSignedIn && isSignedIn() && Store.loginTurn === loginTurn
}

/** Who has signed in at which turn, as far as the servers have told. */
const users = observable.map<number | undefined, string>()

export const noteUser = (id: string | number) => runInAction(() => users.set(Store.loginTurn, String(id)))

/** Whether the user of a request has merely signed in anew meanwhile. */
export async function isSameUserAgain({ loginTurn }: LoginEnded): Promise<boolean> {
  await when(() => !Store.login || users.has(Store.loginTurn))
  return Store.login && users.has(loginTurn) && users.get(loginTurn) === users.get(Store.loginTurn)
}

const { common, quote, thirdParty, perpetual, margin, game, spot, wallet, user } = apiPaths

/** Paths with public data. While a user is signed in, every other path counts as user data. */
const publicPaths = [
  ...Object.values({ ...common, ...quote, ...thirdParty.CoinGlass }),
  perpetual.list,
  perpetual.commonInfo,
  perpetual.contractDetail,
  perpetual.riskList,
  perpetual.riskDetail,
  game.list,
  game.issues,
  game.allRefreshData,
  game.ticks,
  spot.tradingViewHistory,
  spot.newspotListAll,
  wallet.rate,
  user.isLogin,
  user.login,
  user.logout,
]

/**
 * Paths that the engines poll. Until the server has processed a sign-out, they return the last user's data.
 */
const tradingPaths = [
  ...Object.values({ ...margin, ...perpetual.usd }),
  spot.position,
  spot.history,
  game.history,
]

/** Call when sending a request. The returned function tells whether its response may still be delivered. */
export function wantedAnswer(url: string): () => boolean {
  const isAmong = (paths: string[]) => paths.some((path) => url.startsWith(path))
  const isUserData = isSignedIn() ? !isAmong(publicPaths) : isAmong(tradingPaths)
  return isUserData ? currentLogin() : () => true
}
