import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { cameraAccess } from '@/platform/cameraAccess'

/** Whether the camera may be used. A user who has refused it is told why nothing opens. */
export async function checkPermission(t: (key: string) => string) {
  const access = await cameraAccess().catch(() => undefined)
  if (access === 'refused') toastMsgShow(t('address.dediedCamera'))
  return access === 'granted'
}
