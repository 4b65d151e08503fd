import { containerRef, navigator } from '@/navigation/route/navigator'
import { Store } from '../Store'

const door = {
  navigate: navigator.navigate,
  isStarted: () => containerRef.isReady() && Store.cfd && Store.spot && Store.perpetual,
  isSignedIn: () => Store.login,
}

export type JourneyDoor = typeof door

/** Lets the browser journeys go straight to a screen. Only development builds call this. */
export const openJourneyDoor = () => Object.assign(globalThis, { journeyDoor: door })
