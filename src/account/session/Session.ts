import { makeObservable, observable, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { ConnectOptions, Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { type LoginAnswer, loginAnswer, type SignedIn, thirdLoginAnswer } from './answers'
import { clearEngineLists } from './clearEngineLists'
import { SignOut } from './SignOut'
import { TokenVault } from './TokenVault'

const paths = apiPaths.user
const detailKey = '_user_detail'
const pushDelay = 2000
const restoreRetry = 3000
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
  private readonly signOut: SignOut
  private readonly vault = new TokenVault()
  /** Counts sign-ins and sign-outs, so that the answer to an earlier request can't undo a later one. */
  private turn = 0
  private pushTimer?: ReturnType<typeof setTimeout>

  constructor(
    private readonly req: Req,
    private readonly owner: Owner,
  ) {
    this.signOut = new SignOut(req)
    makeObservable(this, { isRestoring: observable })
  }

  get tokenKey() {
    return this.vault.name
  }

  /** Looks for a session of the last run, before the first screen is shown. */
  async recall(): Promise<void> {
    const status = await Storage.getItem(this.loginKey).catch(ignore)
    this.setIsRestoring(status === 'true')
  }

  /** Restores the last run's session if it is still valid on the server. */
  async start(): Promise<void> {
    const isSettled = await this.restore()
    if (isSettled || !this.isRestoring) this.setIsRestoring(false)
    else background.later(() => this.start(), restoreRetry)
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
    this.signOut.stop()
    clearTimeout(this.pushTimer)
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

  /** False without an answer: the session may still be valid. */
  private async restore(): Promise<boolean> {
    if (Store.login) return true
    const turn = this.turn
    this.resumeSignOut().catch(ignore)
    const isKnown = await this.isKnown()
    if (isKnown === undefined) return false
    try {
      const isKept = isKnown && (await Storage.getItem(this.loginKey)) === 'true'
      const token = isKept ? await this.vault.read() : null
      if (turn !== this.turn) return true
      if (isKept) {
        this.open(token)
        this.owner.recallUser()
      } else await Storage.setItem(this.loginKey, 'false')
    } catch {
      // The device's storage can't be read now; the next start tries again.
    }
    return true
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
    clearTimeout(this.pushTimer)
    Store.setLogin(false)
    this.owner.dropStores()
    clearEngineLists()
    Store.setToken(null)
    this.vault.keep(null)
    // Removed first: a full device store may refuse to write "false" over "true".
    for (const key of [this.loginKey, detailKey]) Storage.removeItem(key).catch(ignore)
    Storage.setItem(this.loginKey, 'false').catch(ignore)
  }

  private open(token?: string | null) {
    this.turn += 1
    Store.setLogin(true) // The stores look at the flag when they are made.
    this.owner.openStores()
    if (!token) return
    Store.setToken(token)
    this.pushTimer = setTimeout(() => this.owner.registerForPushes().catch(ignore), pushDelay)
  }

  /** Whether the server knows this device's session; undefined when it doesn't answer. */
  private isKnown(): Promise<boolean | undefined> {
    return this.req
      .connect({ url: paths.isLogin, type: 'POST', answer: is.record({ isLogin: is.flag }) })
      .then(
        ({ isLogin }) => isLogin,
        (reason) => (reason?.code === undefined ? undefined : false),
      )
  }

  private async resumeSignOut() {
    const turn = this.turn
    const isDue = (await this.signOut.wasLeft()) && (await Storage.getItem(this.loginKey)) !== 'true'
    if (isDue && turn === this.turn) await this.signOut.send({ withPushToken: true })
  }
}
