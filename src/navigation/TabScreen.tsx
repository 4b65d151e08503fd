import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  getFocusedRouteNameFromRoute,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { TabBarSlot } from './bars/TabBarSlot'
import { StackNavigator } from './StackNavigator'

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  object,
  Record<string, never>,
  unknown
>

/** Our own, because the library's renders headers, animations and a bar that a single tab doesn't need. */
function TabNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props)
  const tab = state.routes[0]!
  return render(
    <View style={styles.all}>
      <View style={styles.screens}>{descriptors[tab.key]!.render()}</View>
      <TabBarSlot current={getFocusedRouteNameFromRoute(tab)} />
    </View>,
  )
}
const Tab = createNavigatorFactory(TabNavigator)()

/** The single tab that holds every screen, and the bars under them. */
export const TabScreen = () => (
  <Tab.Navigator id="Tab">
    <Tab.Screen name="stackNavigator" component={StackNavigator} />
  </Tab.Navigator>
)

const styles = StyleSheet.create({
  all: { flex: 1 },
  screens: { flex: 1, overflow: 'hidden' },
})
