import { useEffect } from 'react'
import { Biometrics } from '@/auth/Biometrics'
import { ThirdParty } from '@/auth/social/ThirdParty'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'

const walletPeriod = 3500

/** A wallet made before the coin list has come stays empty, so it is made anew until it has its coins. */
function reloadEmptyWallet() {
  const timer = setInterval(() => {
    if (Core.Launcher.user.wallet?.toCrypto.length) clearInterval(timer)
    else Core.Launcher.reloadWallet()
  }, walletPeriod)
  return () => clearInterval(timer)
}

/** What follows a sign-in. For an observer. */
export function useUserStart(isSignedIn: boolean) {
  const { user } = Core.Launcher.user
  // These two are not observed: they are seen when the home tab is drawn for another reason, such as the sign-in.
  const isNewSocialUser = ThirdParty.isFrom3Party && ThirdParty.isNewRegister

  useEffect(() => {
    if (isNewSocialUser) navigator.navigate('addReferralPage')
  }, [isNewSocialUser])

  useEffect(() => (isSignedIn ? reloadEmptyWallet() : undefined), [isSignedIn])

  useEffect(() => {
    if (!isSignedIn || !user) return
    // The alerts page loads them again.
    user.getAlertList().catch(() => {})
    Biometrics.syncPasskeyList()
  }, [isSignedIn, user])
}
