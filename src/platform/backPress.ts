import { BackHandler } from 'react-native'

/** Until the returned function is called, the system's Back calls `close` and the page stays. */
export function onBackPress(close: () => void): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    close()
    return true
  })
  return () => listener.remove()
}
