import { makeObservable, observable, reaction, runInAction } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { ConnectOptions, Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { followOtherTabs } from '@/platform/otherTabs'
import { profileKeys } from '../user/ProfileSync'
import { type LoginAnswer, loginAnswer, type SignedIn, thirdLoginAnswer } from './answers'
import { clearEngineLists } from './clearEngineLists'
import { SignOut } from './SignOut'
import { TokenVault } from './TokenVault'

const paths = apiPaths.user
const pushDelay = 2000
const ignore = () => {}

/** What the session asks of its owner. */
type Owner = {
  /** The user's stores begin and end with the session. */
  openStores(): void
  dropStores(): void
  /** Restores the user's record from the last run. */
  recallUser(): void
  registerForPushes(): Promise<void>
}

function userOf({ user }: LoginAnswer): SignedIn {
  if (!user) throw ['error.userInfo']
  return user
}

/** Whether somebody is signed in, across restarts. The server's side of the session is a cookie. */
export class Session {
  readonly loginKey = '_user_status'
  /** The last run left a session, and the server has yet to say whether it is still valid. */
  isRestoring = false
  private readonly life = new Lifetime()
  /** Asks whether the last run's session is still valid. Where there is none to restore, one try is enough. */
  readonly confirmation = new Loader({
    ask: () => this.restore().catch((reason) => (this.isRestoring ? Promise.reject(reason) : undefined)),
    life: this.life,
  })
  private readonly signOut: SignOut
  private readonly vault = new TokenVault()
  private readonly storedToken = new Loader({
    ask: () => this.vault.read(),
    take: (token) => this.use(token),
    life: this.life,
  })
  private readonly pushes = new Loader({
    ask: () => this.owner.registerForPushes(),
    isWanted: () => Store.login && Store.hasToken && !!Storage.getFcmToken(),
    life: this.life,
  })
  /** Counts sign-ins and sign-outs, so that the answer to an earlier request can't undo a later one. */
  private turn = 0

  constructor(
    private readonly req: Req,
    private readonly owner: Owner,
  ) {
    this.signOut = new SignOut(req)
    makeObservable(this, { isRestoring: observable })
    // The push token may come long after the sign-in: the user is asked for the permission first.
    this.life.keep(reaction(Storage.getFcmToken, () => this.pushes.reload()))
  }

  get tokenKey() {
    return this.vault.name
  }

  /** Looks for a session of the last run, before the first screen is shown. */
  async recall(): Promise<void> {
    followOtherTabs(this.loginKey, () => Store.endLogin())
    const status = await Storage.getItem(this.loginKey).catch(ignore)
    this.setIsRestoring(status === 'true')
  }

  /** Restores the last run's session if it is still valid on the server. */
  start(): Promise<void> {
    return this.confirmation.load()
  }

  async signIn(data: Fields, usePasskey = false): Promise<void> {
    const answer = await this.sendLogin(data, { usePasskey })
    if (answer.token) throw answer
    const user = userOf(answer)
    // The fingerprint or face prompt made the app inactive, and the stores load nothing while it is.
    if (usePasskey) Store.setAppState('active')
    await this.setLogin(user)
  }

  /** Signs in with a linked social account. A refusal resolves too: the caller reads its `code`. */
  async signInThird(data: Fields): Promise<LoginAnswer> {
    const answer = await this.sendLogin(data, { ignore: true, answer: thirdLoginAnswer })
    if (answer.code === 200) await this.setLogin(userOf(answer))
    return answer
  }

  /** Opens a new session. It clears everything first: an expired session may have left its user's data. */
  async setLogin({ access_token: token }: SignedIn): Promise<void> {
    this.signOut.finish()
    this.forget()
    this.open(token)
    if (token) this.vault.keep(token)
    await Storage.setItem(this.loginKey, 'true').catch(ignore)
  }

  /** Disposes of the user's stores. The stored session stays for the next start. */
  stop() {
    this.life.end()
    this.signOut.stop()
    this.owner.dropStores()
  }

  /** The device is signed out at once; the server is told as soon as possible, and before the next sign-in. */
  async end(options: { withPushToken: boolean }): Promise<void> {
    this.forget()
    await this.signOut.send(options)
  }

  private setIsRestoring(isRestoring: boolean) {
    runInAction(() => {
      this.isRestoring = isRestoring
    })
  }

  /** Rejects while the session may still be valid. */
  private async restore(): Promise<void> {
    if (Store.login) return
    const { turn } = this
    this.resumeSignOut().catch(ignore)
    const before = await Storage.getItem(this.loginKey)
    const isKnown = await this.isKnown()
    const status = await Storage.getItem(this.loginKey)
    const isKept = isKnown && status === 'true'
    if (turn !== this.turn) return Promise.reject() // Somebody has tried to sign in, and may have been refused.
    if (isKept) {
      this.open()
      this.owner.recallUser()
    } else if (status === before) {
      // A change would be the login of another tab, which a "false" would sign out.
      Storage.setItem(this.loginKey, 'false').catch(ignore)
    }
    this.setIsRestoring(false)
    if (isKept) await this.storedToken.load()
  }

  private async sendLogin(
    data: Fields,
    options: Partial<ConnectOptions<LoginAnswer>> = {},
  ): Promise<LoginAnswer> {
    this.turn += 1
    const { turn } = this
    Store.setLoading(true)
    const fields = { url: paths.login, type: 'POST', data, animate: true, answer: loginAnswer } as const
    try {
      return await this.signOut.before(() => this.req.connect<LoginAnswer>({ ...fields, ...options }))
    } catch (reason) {
      // Without a response the cookie's owner is unknown: the next start must not treat it as the last
      // user's.
      if ((reason as LoginAnswer | undefined)?.code === undefined && turn === this.turn) this.forget()
      throw reason
    }
  }

  /** Removes all of the user's data from the device. */
  private forget() {
    this.turn += 1
    this.setIsRestoring(false)
    this.confirmation.forget()
    this.storedToken.forget()
    this.life.cancel('pushes')
    this.pushes.forget()
    Store.setLogin(false)
    this.owner.dropStores()
    clearEngineLists()
    Store.setToken(null)
    this.vault.keep(null)
    // Removed first: a full device store may refuse to write "false" over "true".
    for (const key of [this.loginKey, ...Object.values(profileKeys)]) Storage.removeItem(key).catch(ignore)
    Storage.setItem(this.loginKey, 'false').catch(ignore)
  }

  private open(token?: string | null) {
    this.turn += 1
    Store.setLogin(true) // The stores look at the flag when they are made.
    this.owner.openStores()
    this.use(token)
  }

  /** Without a token the session works all the same, except for the private channel and for pushes. */
  private use(token?: string | null) {
    if (!token) return
    Store.setToken(token)
    this.life.later('pushes', pushDelay, () => this.pushes.reload())
  }

  /** Whether the server knows this device's session. Rejects when it doesn't answer. */
  private isKnown(): Promise<boolean> {
    return this.req
      .connect({ url: paths.isLogin, type: 'POST', answer: is.record({ isLogin: is.flag }) })
      .then(
        ({ isLogin }) => isLogin,
        (reason) => (reason?.code === undefined ? Promise.reject(reason) : false),
      )
  }

  private async resumeSignOut() {
    const turn = this.turn
    const isDue = (await this.signOut.wasLeft()) && (await Storage.getItem(this.loginKey)) !== 'true'
    if (isDue && turn === this.turn) await this.signOut.send({ withPushToken: true })
  }
}
