import i18next from 'i18next'
import { untracked } from 'mobx'
import { Store } from '../Store'
import { apiPaths } from './apiPaths'

/*
 * The one rule for what belongs to a user: it is dropped when the login under which it was asked for has ended.
 * The REST client applies it to every answer, the private channel to every frame.
 */

/** How a request fails whose answer came after its user had left. */
export class LoginEnded extends Error {
  constructor() {
    super(i18next.t('network.loadFail'))
  }
}

/** Untracked: a reaction that sends a request must not run again at every login because of that. */
const isSignedIn = () => untracked(() => Store.login)

/** Notes who is signed in now. The function it returns tells whether that login still lasts. */
export function currentLogin(): () => boolean {
  const [wasSignedIn, loginTurn] = [isSignedIn(), Store.loginTurn]
  return () => wasSignedIn && isSignedIn() && Store.loginTurn === loginTurn
}

const { common, quote, thirdParty, perpetual, margin, game, spot, wallet, user } = apiPaths

/** What is the same for everybody. While somebody is signed in, every other path counts as theirs. */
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

/** What the engines poll. Until the server has heard of a sign-out, it answers these with the last user's. */
const tradingPaths = [
  ...Object.values({ ...margin, ...perpetual.usd }),
  spot.position,
  spot.history,
  game.history,
]

/** Asked when a request leaves. The function it returns tells whether the answer may still be handed on. */
export function wantedAnswer(url: string): () => boolean {
  const isAmong = (paths: string[]) => paths.some((path) => url.startsWith(path))
  const isUsers = isSignedIn() ? !isAmong(publicPaths) : isAmong(tradingPaths)
  return isUsers ? currentLogin() : () => true
}
