/*
 * Mounts one screen for a test inside the providers and nested navigators that it expects. The
 * props take two paths. `stateOf` turns the route and its params into the container's initial
 * navigation state, while the `Shown` context carries the children past the navigators to
 * `Screen`, which draws them under the matching route name. The container is bound to the shared
 * `containerRef`, so code that navigates through that ref acts on this tree.
 */
import { createDrawerNavigator } from '@react-navigation/drawer'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator, type StackNavigatorProps } from '@react-navigation/stack'
import { createContext, type ReactNode, useContext } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import Toast from 'react-native-toast-message'
import { Windows } from '@/components/dialogs/Windows'
import { OptionSheetOverlay } from '@/components/option-sheet/OptionSheetOverlay'
import { ViewWrapper } from '@/components/sheets/ViewWrapper'
import { PageView } from '@/core/PageView'
import { getToastConfig } from '@/core/toasts/toastConfig'
import { RouteContextProvider } from '@/navigation/RouteContextProvider'
import { containerRef } from '@/navigation/route/navigator'
import { modalNames, routeNames, type ScreenName } from '@/navigation/route/routeNames'
import { stackRouter } from '@/navigation/route/stackRouter'

type Props = { route: ScreenName; params?: unknown; children: ReactNode }

const Drawer = createDrawerNavigator()
const Stack = createStackNavigator()
const Shown = createContext<Props>({ route: 'homeTab', children: null })

const toastConfig = getToastConfig()
const screenOptions = { headerShown: false, animation: 'none' } as const
/**
 * On focus the page follows the container's current route. While the container has no route yet,
 * the page keeps its former value instead of becoming undefined.
 */
const screenListeners: StackNavigatorProps['screenListeners'] = {
  focus: () => PageView.setPage(containerRef.getCurrentRoute()?.name ?? PageView.page),
}
const nothing = () => null

/**
 * One component serves every route name, so the name decides: only the route given to `TestFrame`
 * gets the children, and `homeTab` beneath it stays blank.
 */
function Screen({ route: { name } }: { route: { name: string } }) {
  const { route, children } = useContext(Shown)
  return name === route ? <ViewWrapper>{children}</ViewWrapper> : null
}

const Screens = () => (
  <Stack.Navigator
    screenOptions={screenOptions}
    screenListeners={screenListeners}
    UNSTABLE_router={stackRouter}
  >
    {[...routeNames, ...modalNames].map((name) => (
      <Stack.Screen key={name} name={name} component={Screen} />
    ))}
  </Stack.Navigator>
)

/**
 * Returns a component, not an element, and is called at module level. Called during a render, it
 * would create a new component type each time and remount everything below.
 */
const around = (id: string, name: string, Inner: () => ReactNode) => () => (
  <Drawer.Navigator id={id} screenOptions={{ headerShown: false }} drawerContent={nothing}>
    <Drawer.Screen name={name} component={Inner} />
  </Drawer.Navigator>
)

/** As deep as the app's own navigators, because `navigator` finds the drawers and the stack by their depth. */
const Navigators = around(
  'Drawer',
  'TradeDrawer',
  around('TradeDrawer', 'TabScreen', around('Tab', 'stackNavigator', Screens)),
)

/**
 * Mirrors the nesting of `Navigators` level by level, so the names must match those given to
 * `around`. A route other than `homeTab` gets `homeTab` beneath it, which leaves a screen to go
 * back to.
 */
function stateOf({ route, params }: Props) {
  const top = { name: route, params: params === undefined ? undefined : Object(params) }
  const stack = { routes: route === 'homeTab' ? [top] : [{ name: 'homeTab' }, top] }
  const tab = { routes: [{ name: 'stackNavigator', state: stack }] }
  return { routes: [{ name: 'TradeDrawer', state: { routes: [{ name: 'TabScreen', state: tab }] } }] }
}

/** The app's frame with one screen in it. Every other route is there too, and blank. */
export const TestFrame = (props: Props) => (
  <GestureHandlerRootView>
    <SafeAreaProvider>
      <Windows>
        <RouteContextProvider>
          <Shown.Provider value={props}>
            <NavigationContainer ref={containerRef} initialState={stateOf(props)}>
              <Navigators />
            </NavigationContainer>
          </Shown.Provider>
        </RouteContextProvider>
        <OptionSheetOverlay />
      </Windows>
      <Toast config={toastConfig} />
    </SafeAreaProvider>
  </GestureHandlerRootView>
)
