import { Core } from '@/core/Core'

/** Loads the user's alerts anew. After a failure the list stays as it was. */
export function getAlert() {
  Core.Launcher.user.user?.getAlertList().catch(() => {})
}
