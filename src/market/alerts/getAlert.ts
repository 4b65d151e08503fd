import { Core } from '@/core/Core'

/** Reloads the user's alerts. After a failure the list stays as it was. */
export function getAlert() {
  Core.Launcher.user.user?.alerts.reload()
}
