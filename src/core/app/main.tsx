/*
 * Starts the app: the launch and the set-up begin while this module loads, and the component only
 * waits for the set-up's promise. The strict state import stands first so that it runs before the
 * other modules.
 */
import './strictState'
import { registerRootComponent } from 'expo'
import { useEffect, useState } from 'react'
import { splashScreen } from '@/platform/splashScreen'
import { dropStrayClicks } from '@/platform/strayClicks'
import { RemoteConfig } from '../config/RemoteConfig'
import { openJourneyDoor } from './journeyDoor'
import { launch } from './Launcher'
import { Root } from './Root'
import { setup } from './setup'

splashScreen.hold()
dropStrayClicks()
launch()
const isSetUp = setup()
RemoteConfig.fetchSetting()
if (process.env.EXPO_PUBLIC_KIT_PAGE) openJourneyDoor()

/** The root component must be registered at once; it renders nothing until set-up is done. */
function App() {
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    // Also runs when set-up fails, so the app is drawn in either case.
    isSetUp.finally(() => setIsReady(true))
  }, [])
  return isReady ? <Root /> : null
}

registerRootComponent(App)
