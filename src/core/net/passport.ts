import { buildConfig } from '@/platform/buildConfig'
import { md5 } from '@/platform/md5'

/** The signature of a registration: a digest of its sorted fields and our key. */
export function passport(fields: Record<string, unknown>): string {
  const pieces = Object.entries(fields)
    .map(([name, value]) => `${name}=${value}`)
    .sort((a, b) => (a < b ? -1 : a > b ? 1 : 0))
  return md5([...pieces, `key=${buildConfig.REGISTER_SIGN_KEY}`].join('&'))
}
