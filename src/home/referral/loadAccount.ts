/*
 * Asks the agent to fetch its account figures and reports a failure in a toast.
 */
import i18next from 'i18next'
import { Core } from '@/core/Core'
import { LoginEnded } from '@/core/net/currentLogin'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'

/** Reloads the signed-in user's referral figures. */
export function loadAccount() {
  // Without an agent the whole chain is skipped, the catch included. A failure that comes from the
  // login having ended, or arrives after it, stays silent.
  Core.Launcher.user.agent?.account().catch((failure) => {
    if (Store.login && !(failure instanceof LoginEnded)) toastMsgShow(i18next.t('network.loadFail'))
  })
}
