import { useEffect } from 'react'
import { navigator } from '@/navigation/route/navigator'
import { ThirdParty } from './ThirdParty'

/**
 * Asks a new user for the invitation code that a social sign-in has no field for. Call it from an observer.
 */
export function useInvitationCode() {
  const isDue = ThirdParty.isFrom3Party && ThirdParty.isNewRegister
  useEffect(() => {
    if (isDue) navigator.navigate('addReferralPage')
  }, [isDue])
}
