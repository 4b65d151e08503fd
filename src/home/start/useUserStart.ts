import { useEffect } from 'react'
import { Biometrics } from '@/auth/Biometrics'
import { ThirdParty } from '@/auth/social/ThirdParty'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'

/** The work that follows a sign-in. Call it from an observer. */
export function useUserStart(isSignedIn: boolean) {
  const { user } = Core.Launcher.user
  // These two are not observable: they are read when the home tab renders for another reason, such as the
  // sign-in.
  const isNewSocialUser = ThirdParty.isFrom3Party && ThirdParty.isNewRegister

  useEffect(() => {
    if (isNewSocialUser) navigator.navigate('addReferralPage')
  }, [isNewSocialUser])

  useEffect(() => {
    if (!isSignedIn || !user) return
    // The alerts page loads them again.
    user.alerts.load()
    Biometrics.syncPasskeyList()
  }, [isSignedIn, user])
}
