import { buildConfig } from '@/platform/buildConfig'
import { readCookies } from '@/platform/cookies'

/** The login token of the web pages: a cookie of the REST session. */
export async function readPageToken(): Promise<string | undefined> {
  const cookies = await readCookies(buildConfig.DOMAIN).catch(() => undefined)
  return cookies?.TOKEN || undefined
}
