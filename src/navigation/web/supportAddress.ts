import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/RemoteConfig'

const enterpriseId = process.env.EXPO_PUBLIC_SUPPORT_ENTERPRISE_ID || '3a7c91f0b2e84d6a9c05e17b4f28d3a6'

/** The support chat with the user's name. It wants its metadata as plain JSON. */
export function supportAddress(): string {
  const { username, userId } = Core.Launcher.user.user ?? {}
  const metadata = { name: String(username ?? ''), userId: String(userId ?? '') }
  return `${RemoteConfig.csDomain}?eid=${enterpriseId}&metadata=${JSON.stringify(metadata)}`
}
