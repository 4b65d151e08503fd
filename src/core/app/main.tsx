import './strictState'
import { registerRootComponent } from 'expo'
import { useEffect, useState } from 'react'
import { splashScreen } from '@/platform/splashScreen'
import { RemoteConfig } from '../config/RemoteConfig'
import { openJourneyDoor } from './journeyDoor'
import { launch } from './Launcher'
import { Root } from './Root'
import { setup } from './setup'

splashScreen.hold()
launch()
const isSetUp = setup()
RemoteConfig.fetchSetting()
if (process.env.EXPO_PUBLIC_KIT_PAGE) openJourneyDoor()

/** The phone wants its root component at once; there is nothing to draw before the set-up is done. */
function App() {
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    isSetUp.finally(() => setIsReady(true))
  }, [])
  return isReady ? <Root /> : null
}

registerRootComponent(App)
