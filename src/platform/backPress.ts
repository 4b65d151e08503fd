import { BackHandler } from 'react-native'

/**
 * Until the returned function is called, the system's Back calls `close` and the page stays. With `byKeyOnly`, a browser's
 * Back goes its own way, and only the Escape key closes.
 */
export function onBackPress(close: () => void, _byKeyOnly?: boolean): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    close()
    return true
  })
  return () => listener.remove()
}
