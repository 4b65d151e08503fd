import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { TabBarSlot } from './bars/TabBarSlot'
import { StackNavigator } from './StackNavigator'

const Tab = createBottomTabNavigator()
const screenOptions = { headerShown: false }
const renderSlot = ({ state }: BottomTabBarProps) => (
  <TabBarSlot current={getFocusedRouteNameFromRoute(state.routes[0]!)} />
)

/** The single tab that holds every screen, and the bars under them. */
export const TabScreen = () => (
  <Tab.Navigator id="Tab" screenOptions={screenOptions} tabBar={renderSlot}>
    <Tab.Screen name="stackNavigator" component={StackNavigator} />
  </Tab.Navigator>
)
