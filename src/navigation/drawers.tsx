/*
 * Builds the two side drawers and controls which side can be used. Each navigator draws its drawer
 * through `Content` and its screens through `Screens`; both read the status of the nearest drawer,
 * so one is inert whenever the other is not. Closing goes through the shared navigator, by the
 * drawer's name.
 */
import {
  createDrawerNavigator,
  DrawerContentScrollView,
  type DrawerNavigationOptions,
  useDrawerStatus,
} from '@react-navigation/drawer'
import { observer } from 'mobx-react-lite'
import { memo, type ReactNode, useEffect, useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, type View } from 'react-native'
import { Boundary } from '@/components/boundary/Boundary'
import { closedLayers } from '@/components/press/closedLayers'
import { Inert } from '@/components/sight/Inert'
import { Sight } from '@/components/sight/Sight'
import { useLayer } from '@/components/useLayer'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { MarketDrawer } from '@/market/drawer/MarketDrawer'
import { DemoMarketDrawer } from '@/trade/demo/DemoMarketDrawer'
import { UserSideMenu } from './menu/UserSideMenu'
import { type DrawerName, navigator } from './route/navigator'
import { TabScreen } from './TabScreen'

const Drawer = createDrawerNavigator()
const TradeDrawer = createDrawerNavigator()

/**
 * With swiping off, a drawer opens by a call to the navigator. The "front" type slides it over the
 * screens, which keep their place.
 */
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

/** A closed drawer stays mounted off screen: nobody gets into it, and its balances pause. */
function Content({ name, children }: { name: DrawerName; children: ReactNode }) {
  const isOpen = useDrawerStatus() === 'open'
  // The same object until the drawer opens or closes; a new one at each render would look like a
  // change to whatever compares it by identity.
  const sight = useMemo(() => ({ isInSight: isOpen }), [isOpen])
  const drawer = useRef<View>(null)
  // Serves the layer and the boundary alike, so a drawer whose content fails can still be closed.
  const close = () => navigator.closeDrawer(name)
  // An open drawer has an entry in the browser's history, which Back leaves.
  useLayer(drawer, isOpen, close, true)
  // The function is returned, not called: React runs it as the cleanup, when an open drawer closes
  // or unmounts. A drawer that starts closed therefore adds nothing.
  useEffect(() => (isOpen ? closedLayers.add : undefined), [isOpen])
  return (
    <Inert ref={drawer} isInert={!isOpen} role="dialog" style={styles.all}>
      <Boundary place={name} onLeave={close}>
        <Sight value={sight}>{children}</Sight>
      </Boundary>
    </Inert>
  )
}

/** The screens under a drawer. */
const Screens = ({ children }: { children: ReactNode }) => (
  <Inert isInert={useDrawerStatus() === 'open'} style={styles.all}>
    {children}
  </Inert>
)

/**
 * Demo mode is observed here, so a switch exchanges the list without rendering the navigators
 * again.
 */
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
/**
 * The navigator calls these as plain functions. They return elements, so that the hooks inside run
 * in components of their own, below the provider of the drawer's status.
 */
const renderMarkets = () => <TradeDrawerContent />
const renderUserMenu = () => <UserDrawerContent />
const layScreens = ({ children }: { children: ReactNode }) => <Screens>{children}</Screens>

/** Names the layer beside an open drawer, which closes it. */
function useScreenOptions() {
  const { t } = useTranslation()
  // `t` changes with the language, which renews the label; otherwise the options stay the same
  // object.
  return useMemo(() => ({ ...screenOptions, overlayAccessibilityLabel: t('kit.back') }), [t])
}

/**
 * The same string names this navigator, its content and its route in the outer drawer, so change
 * them together.
 */
const TradeDrawerScreen = () => (
  <TradeDrawer.Navigator
    id="TradeDrawer"
    screenOptions={useScreenOptions()}
    screenLayout={layScreens}
    drawerContent={renderMarkets}
  >
    <TradeDrawer.Screen name="TabScreen" component={TabScreen} />
  </TradeDrawer.Navigator>
)

/** The user drawer wraps the market drawer, which wraps all screens. */
export const MainDrawerScreen = () => (
  <Drawer.Navigator
    id="Drawer"
    screenOptions={useScreenOptions()}
    screenLayout={layScreens}
    drawerContent={renderUserMenu}
  >
    <Drawer.Screen name="TradeDrawer" component={TradeDrawerScreen} />
  </Drawer.Navigator>
)

const styles = StyleSheet.create({
  all: { flex: 1 },
  menu: { paddingStart: 0, paddingEnd: 0 },
})
