import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { navigator } from '@/navigation/route/navigator'

/**
 * Resolves with whether the sheet can ask for the fund password. Whoever has skipped creating one is led to the page for
 * that. It is also false when another page has come over the form meanwhile.
 */
export async function needFundPassword(isInFront: () => boolean) {
  const { user } = Core.Launcher.user
  // Until the record has come, the user has what was kept of it.
  const isMissing = () => !!user && (user.profile.value ?? user).pw_w === 0
  try {
    // It may have been created a moment ago, with the record that says so still under way.
    if (isMissing()) await user?.profile.need({ animate: true })
  } catch (failure) {
    tellFailure(failure)
    return false
  }
  if (!isInFront()) return false
  if (isMissing()) navigator.navigate('fundPage', { edit: false, initial: true })
  return !isMissing()
}
