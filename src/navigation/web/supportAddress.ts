import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/RemoteConfig'
import { buildConfig } from '@/platform/buildConfig'

/** The support chat with the user's name. It wants its metadata as plain JSON. */
export function supportAddress(): string {
  const { username, userId } = Core.Launcher.user.user ?? {}
  const metadata = { name: String(username ?? ''), userId: String(userId ?? '') }
  return `${RemoteConfig.csDomain}?eid=${buildConfig.SUPPORT_ENTERPRISE_ID}&metadata=${JSON.stringify(metadata)}`
}
