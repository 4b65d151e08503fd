/*
 * Keeps one SocialFlow for the page's lifetime and tells it when the page closes, so a late login
 * doesn't navigate.
 */
import { useEffect, useState } from 'react'
import { SocialFlow } from './SocialFlow'
import { ThirdParty } from './ThirdParty'

/** The social sign-in of one page. */
export function useThirdPartyLogin() {
  const [flow] = useState(() => new SocialFlow())
  useEffect(() => {
    ThirdParty.setIsFrom3Party(false)
    flow.setIsPageOpen(true)
    return () => flow.setIsPageOpen(false)
  }, [flow])
  return flow
}
