import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native'
import { useContext } from 'react'
import { TabBarSlot } from './bars/TabBarSlot'
import { RouteContext } from './route/RouteContext'
import { StackNavigator } from './StackNavigator'

const Tab = createBottomTabNavigator()
const screenOptions = { headerShown: false }
const renderSlot = () => <TabBarSlot />

/** The one tab, with every screen in it, and the bars under them. */
export function TabScreen() {
  const { setRoute } = useContext(RouteContext)
  const listeners = ({ route }: { route: RouteProp<Record<string, object | undefined>> }) => {
    const tell = () => {
      const name = getFocusedRouteNameFromRoute(route)
      if (name) setRoute(name)
    }
    return { state: tell, focus: tell, blur: tell }
  }
  return (
    <Tab.Navigator id="Tab" screenOptions={screenOptions} tabBar={renderSlot}>
      <Tab.Screen name="stackNavigator" component={StackNavigator} listeners={listeners} />
    </Tab.Navigator>
  )
}
