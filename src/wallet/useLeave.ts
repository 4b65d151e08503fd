import { useNavigation } from '@react-navigation/native'
import { navigator } from '@/navigation/route/navigator'

/** Closes this screen after a request, unless the user has left it meanwhile: going back would close another. */
export function useLeave() {
  const screen = useNavigation()
  return () => {
    if (screen.isFocused()) navigator.goBack()
  }
}
