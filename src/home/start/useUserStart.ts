import { useEffect } from 'react'
import { Biometrics } from '@/auth/Biometrics'
import { useInvitationCode } from '@/auth/social/useInvitationCode'
import { Core } from '@/core/Core'

/** The work that follows a sign-in. Call it from an observer. */
export function useUserStart(isSignedIn: boolean) {
  const { user } = Core.Launcher.user
  useInvitationCode()

  useEffect(() => {
    if (!isSignedIn || !user) return
    // The alerts page loads them again.
    user.alerts.load()
    Biometrics.syncPasskeyList()
  }, [isSignedIn, user])
}
