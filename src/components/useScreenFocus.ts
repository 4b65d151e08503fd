import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'

/** Whether the screen that holds the component is the one in front. */
export function useScreenFocus() {
  const screen = useContext(NavigationContext)
  const [isFocused, setIsFocused] = useState(true)
  useEffect(() => {
    const ends = [
      screen?.addListener('focus', () => setIsFocused(true)),
      screen?.addListener('blur', () => setIsFocused(false)),
    ]
    return () => {
      for (const end of ends) end?.()
    }
  }, [screen])
  return isFocused
}
