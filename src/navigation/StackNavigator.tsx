/*
 * Builds the stack that holds the app's pages and modals, each wrapped in a Boundary. The
 * listeners report the top screen to PageView, call leaveDemo after a swipe and close the keyboard
 * when a screen goes. Screens named in tabsAhead get a second wrapper that hides them until their
 * route is open.
 */
import {
  createStackNavigator,
  type StackNavigationOptions,
  type StackNavigatorProps,
} from '@react-navigation/stack'
import { Keyboard, Platform } from 'react-native'
import { Boundary } from '@/components/boundary/Boundary'
import { PageView } from '@/core/PageView'
import { AheadScreen } from './ahead/AheadScreen'
import { isAhead } from './ahead/tabsAhead'
import { leaveDemo } from './leaveDemo'
import { navigator } from './route/navigator'
import { modalNames, routeNames } from './route/routeNames'
import { stackRouter } from './route/stackRouter'
import { screens } from './screens'

const Stack = createStackNavigator()

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  animation: 'none',
  gestureEnabled: true,
  // Without it a browser lets a long screen grow, and its title bar and sheets scroll away.
  cardStyle: { flex: 1 },
  detachPreviousScreen: Platform.OS === 'android' ? false : undefined,
}
/**
 * The page below stays visible under these screens. They can't be swiped away, so they don't set
 * off leaveDemo through a gesture.
 */
const modalOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  headerShown: false,
  gestureEnabled: false,
  cardOverlayEnabled: true,
  animation: 'slide_from_bottom',
}

/**
 * The routes last reported, compared by identity. It sits outside React because the listeners do
 * too.
 */
let shownRoutes: readonly { name: string }[] | undefined
const screenListeners: StackNavigatorProps['screenListeners'] = {
  state: ({ data: { state } }) => {
    // A screen that renders ahead changes the state too, but not the routes.
    if (state?.routes === shownRoutes) return
    shownRoutes = state?.routes
    const top = shownRoutes?.at(-1)
    if (top) PageView.setPage(top.name)
  },
  gestureEnd: leaveDemo,
  // On Android it can outlive the field that it was open for.
  beforeRemove: () => Keyboard.dismiss(),
}

/**
 * The home screen is the bottom of the stack, so its boundary gets no way to leave.
 */
const screenLayout: StackNavigatorProps['screenLayout'] = ({ route, navigation, children }) => {
  const screen = (
    <Boundary place={route.name} onLeave={route.name === 'homeTab' ? undefined : navigator.goBack}>
      {children}
    </Boundary>
  )
  if (!isAhead(route.name)) return screen
  // A preloaded route is kept apart from routes until it is navigated to. With the market
  // preloaded at home, routes holds just homeTab and this is false; once the tab is pressed, its
  // key is among them and the same element becomes visible.
  const isOpen = navigation.getState().routes.some(({ key }) => key === route.key)
  return <AheadScreen isOpen={isOpen}>{screen}</AheadScreen>
}

export const StackNavigator = () => (
  <Stack.Navigator
    initialRouteName="homeTab"
    screenOptions={screenOptions}
    screenListeners={screenListeners}
    screenLayout={screenLayout}
    UNSTABLE_router={stackRouter}
  >
    {routeNames.map((name) => (
      <Stack.Screen key={name} name={name} component={screens[name]} />
    ))}
    <Stack.Group screenOptions={modalOptions}>
      {modalNames.map((name) => (
        <Stack.Screen key={name} name={name} component={screens[name]} />
      ))}
    </Stack.Group>
  </Stack.Navigator>
)
