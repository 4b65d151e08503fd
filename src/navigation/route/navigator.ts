import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationState,
  StackActions,
} from '@react-navigation/native'
import type { ParamsOf, ScreenName } from './routeNames'

/** "Drawer" holds the user's menu, "TradeDrawer" the markets. */
export type DrawerName = 'Drawer' | 'TradeDrawer'
type State = Partial<NavigationState> | undefined

/** The ref for the navigation container. */
export const containerRef = createNavigationContainerRef<Record<string, object | undefined>>()

const innerState = (state: State): State => state?.routes?.[0]?.state as State
const rootState = (): State => (containerRef.isReady() ? containerRef.getRootState() : undefined)

// For a drawer that is closed by default, the history has an entry only while it is open.
const isOpen = (state: State) =>
  !!state?.history?.some((entry) => (entry as { type: string }).type === 'drawer')

const drawerState = (name: DrawerName) => (name === 'Drawer' ? rootState() : innerState(rootState()))

function moveDrawer(name: DrawerName, action: { type: string }) {
  const { key } = drawerState(name) ?? {}
  if (key) containerRef.dispatch({ ...action, target: key })
}

/** Whether a drawer was open at the last render. */
let wasDrawerOpen = false
containerRef.addListener('state', () => {
  wasDrawerOpen = navigator.isDrawerOpen()
})

/**
 * The app's navigation API. It works the same inside the stack and in the bars, drawers and sheets around it.
 */
export const navigator = {
  /** Opens a screen, or goes back to it when it is in the stack. */
  navigate<Name extends ScreenName>(name: Name, params?: ParamsOf<Name> | { replace: true }) {
    if (!containerRef.isReady()) return
    const open = () => containerRef.dispatch(CommonActions.navigate(name, params as object))
    if (!wasDrawerOpen) return open()
    // An open drawer has its own browser history entry. Closing it in the same step as opening a screen would
    // make that screen overwrite the previous screen's entry.
    for (const drawer of ['TradeDrawer', 'Drawer'] as const) navigator.closeDrawer(drawer)
    setTimeout(open)
  },
  /** Opens a screen in place of the one on top. */
  replace<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) {
    if (containerRef.isReady()) containerRef.dispatch(StackActions.replace(name, params as object))
  },
  canGoBack: () => containerRef.isReady() && containerRef.canGoBack(),
  goBack() {
    if (navigator.canGoBack()) containerRef.goBack()
  },
  /** Whether this drawer is open; without a name, whether any is. */
  isDrawerOpen: (name?: DrawerName) =>
    name ? isOpen(drawerState(name)) : isOpen(drawerState('Drawer')) || isOpen(drawerState('TradeDrawer')),
  openDrawer: (name: DrawerName) => moveDrawer(name, DrawerActions.openDrawer()),
  closeDrawer: (name: DrawerName) => moveDrawer(name, DrawerActions.closeDrawer()),
  toggleDrawer: (name: DrawerName) => moveDrawer(name, DrawerActions.toggleDrawer()),
  /** The names of the screens in the stack, the top one last; undefined until the stack is mounted. */
  stack(): string[] | undefined {
    const tab = innerState(innerState(rootState()))
    return innerState(tab)?.routes?.map(({ name }) => name)
  },
}
