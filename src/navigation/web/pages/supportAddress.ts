import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Store } from '@/core/Store'
import { buildConfig } from '@/platform/buildConfig'

/** The support chat with the user's name. It wants its metadata as plain JSON. */
export function supportAddress(): string {
  // A user whom the server has signed out is still in the store.
  const { username, userId } = (Store.login && Core.Launcher.user.user) || {}
  const metadata = { name: String(username ?? ''), userId: String(userId ?? '') }
  return `${RemoteConfig.csDomain}?eid=${buildConfig.SUPPORT_ENTERPRISE_ID}&metadata=${JSON.stringify(metadata)}`
}
