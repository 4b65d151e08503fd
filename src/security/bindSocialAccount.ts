/*
 * Sends a provider's account to the server along with the signed-in user's own details, and turns
 * the outcome into a toast. A failed call ends early, while an answer is judged by its code. After
 * a success the user record is brought up to date a little later.
 */
import i18next from 'i18next'
import { type Source, ThirdParty, thirdTerminal } from '@/auth/social/ThirdParty'
import { Core } from '@/core/Core'
import { LoginEnded } from '@/core/net/currentLogin'
import { background } from '@/core/timing/background'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import type { ProviderResult } from '@/platform/socialSignIn'

/**
 * The wait between a successful binding and the update of the user.
 */
const reloadDelay = 2000

/** Links a provider's account to the signed-in user. It shows its own failures. */
export async function bindSocialAccount({ userID, accessToken, userName }: ProviderResult, source: Source) {
  const user = userOrLogin()
  if (!user) return
  const answer = await Core.Launcher.user
    .bindThird({
      account: user.account,
      email: user.email ?? '',
      phone: user.phone ?? '',
      thirdUuid: userID,
      thirdSource: source,
      thirdTerminal,
      thirdToken: accessToken,
    })
    .catch((failure) => {
      // Whoever has signed in since must not hear of it.
      if (!(failure instanceof LoginEnded)) toastMsgShow(i18next.t('user.third.bound'))
    })
  // The handler above returns nothing, so a failed call stops here and leaves the stored name as
  // it was.
  if (!answer) return
  ThirdParty.setName(source, userName)
  // An answer with another code and no message shows nothing.
  if (answer.code === 200) {
    toastMsgShow(i18next.t('user.third.bindSuccess'))
    background.later(() => user.keepUpdate(), reloadDelay)
  } else if (answer.message) toastMsgShow(answer.message)
}
