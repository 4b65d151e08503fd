import {
  createDrawerNavigator,
  DrawerContentScrollView,
  type DrawerNavigationOptions,
  useDrawerStatus,
} from '@react-navigation/drawer'
import { observer } from 'mobx-react-lite'
import { memo, type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Boundary } from '@/components/boundary/Boundary'
import { Sight } from '@/components/sight/Sight'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { MarketDrawer } from '@/market/drawer/MarketDrawer'
import { DemoMarketDrawer } from '@/trade/demo/DemoMarketDrawer'
import { UserSideMenu } from './menu/UserSideMenu'
import { type DrawerName, navigator } from './route/navigator'
import { TabScreen } from './TabScreen'

const Drawer = createDrawerNavigator()
const TradeDrawer = createDrawerNavigator()

const screenOptions: DrawerNavigationOptions = {
  headerShown: false,
  swipeEnabled: false,
  drawerType: 'front',
  drawerStyle: {
    width: '80%',
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
    backgroundColor: appTheme.colors.background,
  },
}

/** A closed drawer stays mounted off screen: it is hidden from screen readers, and its balances pause. */
function Content({ name, children }: { name: DrawerName; children: ReactNode }) {
  const isOpen = useDrawerStatus() === 'open'
  const sight = useMemo(() => ({ isInSight: isOpen }), [isOpen])
  return (
    <View style={styles.all} aria-hidden={!isOpen}>
      <Boundary place={name} onLeave={() => navigator.closeDrawer(name)}>
        <Sight value={sight}>{children}</Sight>
      </Boundary>
    </View>
  )
}

const Markets = observer(() => (Store.isDemo ? <DemoMarketDrawer /> : <MarketDrawer />))
// Without properties, so that a change of screen doesn't render the closed drawers again.
const TradeDrawerContent = memo(() => (
  <Content name="TradeDrawer">
    <Markets />
  </Content>
))
const UserDrawerContent = memo(() => (
  <Content name="Drawer">
    <DrawerContentScrollView contentContainerStyle={styles.menu}>
      <UserSideMenu />
    </DrawerContentScrollView>
  </Content>
))
const renderMarkets = () => <TradeDrawerContent />
const renderUserMenu = () => <UserDrawerContent />

const TradeDrawerScreen = () => (
  <TradeDrawer.Navigator id="TradeDrawer" screenOptions={screenOptions} drawerContent={renderMarkets}>
    <TradeDrawer.Screen name="TabScreen" component={TabScreen} />
  </TradeDrawer.Navigator>
)

/** The user drawer wraps the market drawer, which wraps all screens. */
export const MainDrawerScreen = () => (
  <Drawer.Navigator id="Drawer" screenOptions={screenOptions} drawerContent={renderUserMenu}>
    <Drawer.Screen name="TradeDrawer" component={TradeDrawerScreen} />
  </Drawer.Navigator>
)

const styles = StyleSheet.create({
  all: { flex: 1 },
  menu: { paddingStart: 0, paddingEnd: 0 },
})
