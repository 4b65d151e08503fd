import {
  createStackNavigator,
  type StackNavigationOptions,
  type StackNavigatorProps,
} from '@react-navigation/stack'
import { Platform } from 'react-native'
import { PageView } from '@/core/PageView'
import { leaveDemo } from './leaveDemo'
import { navigator } from './route/navigator'
import { modalNames, routeNames } from './route/routeNames'
import { screens } from './screens'

const Stack = createStackNavigator()

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  animation: 'none',
  gestureEnabled: true,
  detachPreviousScreen: Platform.OS === 'android' ? false : undefined,
}
const modalOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  headerShown: false,
  gestureEnabled: false,
  cardOverlayEnabled: true,
  animation: 'slide_from_bottom',
}

const screenListeners: StackNavigatorProps['screenListeners'] = {
  state: ({ data: { state } }) => {
    const top = state?.routes.at(-1)
    if (top) PageView.setPage(top.name)
  },
  gestureEnd: leaveDemo,
}

/**
 * `navigate` goes back to a screen that is in the stack, where the library would open a second one. Back leaves an open
 * drawer first, where the library would close the screen under it.
 */
const router: StackNavigatorProps['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    if (action.type === 'GO_BACK' && navigator.isDrawerOpen()) return null
    const payload = action.type === 'NAVIGATE' ? { ...action.payload, pop: true } : action.payload
    return original.getStateForAction(state, { ...action, payload }, options)
  },
})

export const StackNavigator = () => (
  <Stack.Navigator
    initialRouteName="homeTab"
    screenOptions={screenOptions}
    screenListeners={screenListeners}
    UNSTABLE_router={router}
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
