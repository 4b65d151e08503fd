import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import { getIdentity } from '@/core/net/getIdentity'
import type { ConnectOptions } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { md5 } from '@/platform/md5'
import { accountName } from '../accountName'
import { type LoginAnswer, loginAnswer, type SignedIn } from './answers'
import { Session } from './Session'

export type Credentials = { account: string; password: string; countryCode?: number | string }

/** The ways in: a password, a passkey's signature, a linked social account. */
export class SignIn extends Session {
  login(credentials: Credentials) {
    return this.signIn(this.passwordFields(credentials))
  }

  login_yidun({ NECaptchaValidate, ...credentials }: Credentials & { NECaptchaValidate: string }) {
    return this.signIn({ ...this.passwordFields(credentials), NECaptchaValidate })
  }

  login_passkey({
    account,
    countryCode,
    credentialId,
    ts,
    credentialSignature,
  }: Omit<Credentials, 'password'> & { credentialId: string; ts: number; credentialSignature: string }) {
    const username = accountName(account, countryCode)
    return this.signIn({ username, credentialId, ts, credentialSignature, ...this.attempt() }, true)
  }

  /** Answers whatever the server says; the caller reads its `code`. */
  async loginThird({
    username,
    thirdUuid,
    thirdSource,
    thirdToken,
  }: {
    username: string
    thirdUuid: string
    thirdSource: string
    thirdToken?: string
  }): Promise<LoginAnswer> {
    const answer = await this.enter({ username, thirdUuid, thirdSource, thirdToken }, { ignore: true })
    if (answer.code === 200) await this.setLogin(userOf(answer))
    return answer
  }

  private async signIn(data: Fields, usePasskey = false): Promise<void> {
    const answer = await this.enter(data, { usePasskey })
    if (answer.token) throw answer
    const user = userOf(answer)
    // The prompt for the finger or face has put the app out of the foreground, where the stores load nothing.
    if (usePasskey) Store.setAppState('active')
    await this.setLogin(user)
  }

  private async enter(data: Fields, options: Partial<ConnectOptions> = {}): Promise<LoginAnswer> {
    this.turn += 1
    const { turn } = this
    Store.setLoading(true)
    const request = { url: apiPaths.user.login, type: 'POST', data, animate: true, ...options } as const
    try {
      return await this.signOut.before(() => this.req.connect({ ...request, answer: loginAnswer }))
    } catch (reason) {
      // Without an answer the cookie may be anybody's: the next start must not take it for the last user's.
      if ((reason as LoginAnswer | undefined)?.code === undefined && turn === this.turn) this.forget()
      throw reason
    }
  }

  private passwordFields({ account, password, countryCode }: Credentials) {
    return {
      username: accountName(account, countryCode),
      password: md5(password),
      ...this.attempt(),
      plainPassword: password,
    }
  }

  private attempt() {
    return { vHash: getIdentity(32), terminal: Storage.getPlatformOs() }
  }
}

function userOf({ user }: LoginAnswer): SignedIn {
  if (!user) throw ['error.userInfo']
  return user
}
