import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/**
 * Tells after a request whether its form is still in front. A link may have put another form on the same screen
 * meanwhile.
 */
export function useInFront() {
  const screen = useNavigation()
  const isShown = useRef(false)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
    }
  }, [])
  return useCallback(() => isShown.current && screen.isFocused(), [screen])
}
