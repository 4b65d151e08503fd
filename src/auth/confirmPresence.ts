import i18next from 'i18next'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { biometrics } from '@/platform/biometrics'

/** Asks for the user's finger or face, and says why when it doesn't get it. */
export async function confirmPresence(): Promise<boolean> {
  const sensor = await biometrics.sensor().catch(() => undefined)
  if (!sensor?.available || sensor.kind === 'None') {
    toastMsgShow(i18next.t('security.passkey.deviceNotSupport'))
    return false
  }
  const isConfirmed = await biometrics.confirm(i18next.t('security.passkey.enablePrompt')).catch(() => false)
  if (!isConfirmed) toastMsgShow(i18next.t('security.passkey.authenticationFailed'))
  return isConfirmed
}
