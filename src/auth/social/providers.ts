import i18next from 'i18next'
import { logEvent } from '@/core/device/logEvent'
import { failureMessage } from '@/core/net/failureMessage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { type ProviderResult, socialSignIn } from '@/platform/socialSignIn'
import type { Source } from './ThirdParty'

export type ProviderCallback = (result: ProviderResult, source: Source) => unknown

const { google, apple } = socialSignIn

export const showCancelled = (thirdParty: Source) =>
  toastMsgShow(i18next.t('user.third.loginCancelled', { thirdParty }))

let signOut = Promise.resolve()

/** Makes Google ask again which account to use: the next sign-in waits for it. */
export function googleLogout() {
  // A failure is ignored here: the sign-in that follows reports it.
  if (google.isAvailable) signOut = google.signOut().catch(() => {})
}

/** Resolves when the sign-in and `callback` are over. It shows its own failures. */
export async function googleLogin(callback: ProviderCallback) {
  logEvent('googleLogin')
  if (!google.isAvailable)
    return toastMsgShow(i18next.t('auth.providerUnavailable', { thirdParty: 'Google' }))
  try {
    await signOut
    const result = await google.signIn()
    if (result) await callback(result, 'GOOGLE')
    else showCancelled('GOOGLE')
  } catch (failure) {
    toastMsgShow(failureMessage(failure))
  }
}

export async function appleLogin(callback: ProviderCallback) {
  try {
    const result = await apple.signIn()
    if (!result) showCancelled('APPLE')
    else if (result.accessToken) await callback(result, 'APPLE')
  } catch {
    toastMsgShow(i18next.t('user.third.appleLoginCancelled'))
  }
}
