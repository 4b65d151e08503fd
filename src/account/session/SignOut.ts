import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { buildConfig } from '@/platform/buildConfig'
import { removeCookie, removePageValue } from '@/platform/cookies'
import { Lifetime } from '../Lifetime'

const paths = apiPaths.user
const key = '_user_leaving'
const firstWait = 2000
const longestWait = 60000
const ignore = () => {}

/** What the web pages know of the user. The session's own cookie stays: the logout needs it. */
async function forgetInPages() {
  const { DOMAIN, SINGLE_PAGE_DOMAIN } = buildConfig
  removePageValue('csUrl')
  await Promise.all([DOMAIN, SINGLE_PAGE_DOMAIN].map((address) => removeCookie(address, 'TOKEN')))
}

/** A sign-out that the server has yet to hear of. It is sent again until it has, also after a restart. */
export class SignOut {
  private isDue = false
  private hasPushToken = true
  private wait = firstWait
  /** How many logins are under way. */
  private logins = 0
  private attempts: Promise<void> = Promise.resolve()
  private readonly life = new Lifetime()

  constructor(private readonly req: Req) {}

  /** Resolves after the first attempt. */
  send({ withPushToken }: { withPushToken: boolean }): Promise<void> {
    this.isDue = true
    this.hasPushToken = withPushToken
    this.wait = firstWait
    Storage.setItem(key, 'true').catch(ignore)
    forgetInPages().catch(ignore)
    return this.attempt()
  }

  /** Whether the last run ended before the server had the sign-out. */
  async wasLeft() {
    return (await Storage.getItem(key).catch(() => null)) === 'true'
  }

  /**
   * Sends it once more if need be, then lets a login run undisturbed: a logout that arrived later would end the new
   * session. A logout that keeps failing locks nobody out.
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

  /** The server has it, or a new session has taken the old one's place. */
  finish() {
    this.isDue = false
    this.life.cancel('retry')
    Storage.removeItem(key).catch(ignore)
  }

  stop() {
    this.life.end()
  }

  private attempt() {
    this.life.cancel('retry')
    this.attempts = this.attempts.then(() => this.tell())
    return this.attempts
  }

  private async tell() {
    if (!this.isDue || this.life.isOver) return
    const post = (url: string, data?: { token: string }) => this.req.connect({ url, type: 'POST', data })
    if (this.hasPushToken) await post(paths.fcmRegToken, { token: '' }).catch(ignore)
    if (this.life.isOver) return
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
    if (!this.isDue || this.logins) return
    this.life.later('retry', this.wait, () => this.attempt())
    this.wait = Math.min(2 * this.wait, longestWait)
  }
}
