import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { clearEngineLists } from './clearEngineLists'
import { PerUserStores } from './PerUserStores'
import { TokenVault } from './TokenVault'

/** What a sign-in tells about the user; the rest comes with the profile. */
export type SignedIn = { access_token?: string }

const paths = apiPaths.user
const detailKey = '_user_detail'
const pushDelay = 2000
const ignore = () => {}

/** Whether somebody is signed in, across restarts. The server's side of the session is a cookie. */
export class Session extends PerUserStores {
  /** The sign-out that the server is still being told of. */
  protected leaving: Promise<unknown> = Promise.resolve()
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
    this.forget()
    this.open(token)
    if (token) this.vault.keep(token)
    await Storage.setItem(this.loginKey, 'true').catch(ignore)
  }

  logout() {
    this.unRegFcmTokenAndLogout()
  }

  /** The device is signed out at once; the server hears of it when it can, before anybody signs in again. */
  async unRegFcmTokenAndLogout(): Promise<void> {
    this.forget()
    const unregistered = this.leaving.then(() => this.sendPushToken('')).catch(ignore)
    this.leaving = unregistered.then(() => this.sendLogout())
    await unregistered
  }

  logout_ori() {
    this.forget()
    this.leaving = this.leaving.then(() => this.sendLogout())
  }

  async regFcmToken(): Promise<void> {
    const token = Storage.getFcmToken()
    if (token) await this.sendPushToken(token)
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
    return this.req.connect({ url: paths.isLogin, type: 'POST' }).then(
      ({ isLogin }) => !!isLogin,
      (reason) => (reason?.code === undefined ? undefined : false),
    )
  }

  private sendPushToken(token: string) {
    return this.req.connect({ url: paths.fcmRegToken, type: 'POST', data: { token } })
  }

  private sendLogout() {
    return this.req.connect({ url: paths.logout, type: 'POST' }).catch(ignore)
  }
}
