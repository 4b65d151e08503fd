import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { useIsMounted } from './useIsMounted'

/**
 * Tells after a request whether its form is still in front. A link may have put another form on the same screen
 * meanwhile.
 */
export function useInFront() {
  const screen = useNavigation()
  const isMounted = useIsMounted()
  return useCallback(() => isMounted() && screen.isFocused(), [isMounted, screen])
}
