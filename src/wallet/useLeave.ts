import { useInFront } from '@/components/useInFront'
import { navigator } from '@/navigation/route/navigator'

/** Closes this screen after a request, unless the user has left its form meanwhile: going back would close another one. */
export function useLeave() {
  const isInFront = useInFront()
  return () => {
    if (isInFront()) navigator.goBack()
  }
}
