import { Store } from '@/core/Store'
import { buildConfig } from '@/platform/buildConfig'
import { readCookies } from '@/platform/cookies'

/** The login token of the web pages: a cookie of the REST session, which may outlive a sign-out. */
export async function readPageToken(): Promise<string | undefined> {
  const cookies = await readCookies(buildConfig.DOMAIN).catch(() => undefined)
  return (Store.login && cookies?.TOKEN) || undefined
}
