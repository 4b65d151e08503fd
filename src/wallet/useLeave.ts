import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { navigator } from '@/navigation/route/navigator'

/**
 * Closes this screen after a request, unless the user has left it meanwhile, or a link has put another form on it: going
 * back would close that one.
 */
export function useLeave() {
  const screen = useNavigation()
  const isShown = useRef(false)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
    }
  }, [])
  return () => {
    if (isShown.current && screen.isFocused()) navigator.goBack()
  }
}
