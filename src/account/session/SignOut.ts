import { Retry } from '@/core/loading/retries'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { buildConfig } from '@/platform/buildConfig'
import { removeCookie, removePageValue } from '@/platform/cookies'
import { push } from '@/platform/push'

const paths = apiPaths.user
const key = '_user_leaving'
const ignore = () => {}

/** Clears the web pages' data about the user. The session cookie stays: the logout needs it. */
async function forgetInPages() {
  const { DOMAIN, SINGLE_PAGE_DOMAIN } = buildConfig
  removePageValue('csUrl')
  await Promise.all([DOMAIN, SINGLE_PAGE_DOMAIN].map((address) => removeCookie(address, 'TOKEN')))
}

/** A sign-out that has not reached the server yet. It is retried until it has, also after a restart. */
export class SignOut {
  private isDue = false
  private hasPushToken = true
  /** How many logins are under way. */
  private logins = 0
  private attempts: Promise<void> = Promise.resolve()
  private readonly retry = new Retry()
  private isOver = false

  constructor(private readonly req: Req) {}

  /** Resolves after the first attempt. */
  send({ withPushToken }: { withPushToken: boolean }): Promise<void> {
    this.isDue = true
    // The server keeps one token for each user. A browser has none, and would clear the phone's.
    this.hasPushToken = withPushToken && push.isAvailable()
    this.retry.reset()
    Storage.setItem(key, 'true').catch(ignore)
    forgetInPages().catch(ignore)
    return this.attempt()
  }

  /** Whether the last run ended before the server had the sign-out. */
  async wasLeft() {
    return (await Storage.getItem(key).catch(() => null)) === 'true'
  }

  /**
   * Retries a pending sign-out, then runs the login with retries paused: a late logout would end the new
   * session. A logout that keeps failing does not block the login.
   */
  async before<Answer>(login: () => Promise<Answer>): Promise<Answer> {
    this.logins += 1
    try {
      await this.attempt()
      return await login()
    } finally {
      this.logins -= 1
      this.planRetry()
    }
  }

  /** The server has received the sign-out, or a new session has replaced the old one. */
  finish() {
    this.isDue = false
    this.retry.stop()
    Storage.removeItem(key).catch(ignore)
  }

  stop() {
    this.isOver = true
    this.retry.stop()
  }

  private attempt() {
    this.retry.stop()
    this.attempts = this.attempts.then(() => this.tell())
    return this.attempts
  }

  private async tell() {
    if (!this.isDue || this.isOver) return
    const post = (url: string, data?: { token: string }) => this.req.connect({ url, type: 'POST', data })
    if (this.hasPushToken) await post(paths.fcmRegToken, { token: '' }).catch(ignore)
    if (this.isOver) return
    const isGone = await post(paths.logout).then(
      () => true,
      (reason) => is.read(is.reply, reason)?.code === 401,
    )
    if (!isGone) return this.planRetry()
    this.finish()
    // An answer from before the logout may have set the cookie again.
    await forgetInPages().catch(ignore)
  }

  private planRetry() {
    if (this.isDue && !this.logins && !this.isOver) this.retry.later(() => this.attempt())
  }
}
