import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { useLatest } from './useLatest'

/** Calls the handler when another screen opens over the one that holds the component. */
export function useScreenBlur(handle: () => void) {
  const screen = useContext(NavigationContext)
  const latest = useLatest(handle)
  useEffect(() => screen?.addListener('blur', () => latest.current()), [screen, latest])
}
