import { DarkTheme, NavigationContainer } from '@react-navigation/native'
import { useRef } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { logEvent } from '@/core/device/logEvent'
import { appTheme } from '@/core/theme/appTheme'
import { prepareSheets } from '@/trade/sheet/lazySheets'
import { renderTabs } from './ahead/renderTabs'
import { browserHistory } from './browserHistory'
import { MainDrawerScreen } from './drawers'
import { redirect } from './links/redirect'
import { RouteContextProvider } from './RouteContextProvider'
import { containerRef } from './route/navigator'
import { installRouter } from './route/redirectNativePath'
import { prepareTabs } from './screens'

const { mode, colors } = appTheme
const theme = {
  ...DarkTheme,
  dark: mode === 'dark',
  colors: {
    primary: colors.primary,
    background: colors.background,
    card: colors.background,
    text: colors.black,
    border: colors.greyOutline,
    notification: colors.fall0,
  },
}

installRouter(redirect)
/** Milliseconds after which the first screen has loaded. */
const quietTime = 2000
/** Milliseconds that a screen needs to render. */
const drawTime = 300
const currentName = () => containerRef.getCurrentRoute()?.name

/** Every screen of the app. Mounted once, for as long as the app runs. */
export function RootNavigator() {
  const lastName = useRef<string>(undefined)
  const logScreen = () => {
    const name = currentName()
    // Sending takes a moment, so let the new screen render first.
    if (name && name !== lastName.current)
      setTimeout(() => logEvent('screen_view', { screen_name: name, screen_class: name }), drawTime)
    if (name === 'homeTab' && name !== lastName.current) renderTabs()
    lastName.current = name
  }
  return (
    // A second one, for it measures the page, which already ends above the system's bars. With the root's figures every
    // sheet inside a page would have a gap below, on phones only.
    <SafeAreaProvider>
      <RouteContextProvider>
        <NavigationContainer
          ref={containerRef}
          theme={theme}
          linking={browserHistory}
          documentTitle={{ enabled: false }}
          onReady={() => {
            lastName.current = currentName()
            setTimeout(prepareTabs, quietTime)
            setTimeout(renderTabs, quietTime)
            setTimeout(prepareSheets, quietTime)
          }}
          onStateChange={logScreen}
        >
          <MainDrawerScreen />
        </NavigationContainer>
      </RouteContextProvider>
    </SafeAreaProvider>
  )
}
