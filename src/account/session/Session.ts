import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import type { SignedIn } from './answers'
import { clearEngineLists } from './clearEngineLists'
import { PerUserStores } from './PerUserStores'
import { SignOut } from './SignOut'
import { TokenVault } from './TokenVault'

const paths = apiPaths.user
const detailKey = '_user_detail'
const pushDelay = 2000
const ignore = () => {}

/** Whether somebody is signed in, across restarts. The server's side of the session is a cookie. */
export class Session extends PerUserStores {
  protected readonly signOut = new SignOut(this.req)
  /** Moves with every attempt to sign in and every sign-out; what was asked before can't undo them. */
  protected turn = 0
  private readonly vault = new TokenVault()
  private pushTimer?: ReturnType<typeof setTimeout>

  get loginKey() {
    return '_user_status'
  }

  get tokenKey() {
    return this.vault.name
  }

  /** Opens the last run's session again if the server still knows it. */
  async start(): Promise<void> {
    if (Store.login) return
    const turn = this.turn
    this.resumeSignOut().catch(ignore)
    const isKnown = await this.isKnown()
    // No word from the server says nothing about the session: the next start may find it.
    if (isKnown === undefined) return
    try {
      const isKept = isKnown && (await Storage.getItem(this.loginKey)) === 'true'
      const token = isKept ? await this.vault.read() : null
      if (turn !== this.turn) return
      if (!isKept) return await Storage.setItem(this.loginKey, 'false')
      this.open(token)
      this.user?.recall()
    } catch {
      // The device's store can't be read now; what it holds stays for the next start.
    }
  }

  /** Opens a fresh session on a clean slate: an expired one may have left its user's data. */
  async setLogin({ access_token: token }: SignedIn): Promise<void> {
    this.signOut.finish()
    this.forget()
    this.open(token)
    if (token) this.vault.keep(token)
    await Storage.setItem(this.loginKey, 'true').catch(ignore)
  }

  /** Ends the user's stores. What the device keeps of the session stays for the next start. */
  stop() {
    this.signOut.stop()
    clearTimeout(this.pushTimer)
    this.dropStores()
  }

  logout() {
    this.unRegFcmTokenAndLogout()
  }

  /** The device is signed out at once; the server hears of it when it can, before anybody signs in again. */
  async unRegFcmTokenAndLogout(): Promise<void> {
    this.forget()
    await this.signOut.send({ withPushToken: true })
  }

  logout_ori() {
    this.forget()
    this.signOut.send({ withPushToken: false })
  }

  async regFcmToken(): Promise<void> {
    const token = Storage.getFcmToken()
    if (token) await this.req.connect({ url: paths.fcmRegToken, type: 'POST', data: { token } })
  }

  /** Leaves nothing of the user on the device. */
  protected forget() {
    this.turn += 1
    clearTimeout(this.pushTimer)
    Store.setLogin(false)
    this.dropStores()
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
    this.openStores()
    if (!token) return
    Store.setToken(token)
    this.pushTimer = setTimeout(() => this.regFcmToken().catch(ignore), pushDelay)
  }

  /** Whether the server knows this device's session; nothing when it doesn't say. */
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
