import { createContext } from 'react'

/** What the bars and sheets around the screens need to know of the screen. Its fields are observable. */
export type RouteInfo = {
  /** The route on screen. */
  readonly route: string
  setRoute(name: string): void
  readonly isPortrait: boolean
  /** Whether the bottom tab bar shows. An override lasts until the route changes. */
  readonly showMenu: boolean
  setShowMenu(isShown: boolean): void
  /** Whether a product's action bar may show. An override lasts until the route changes. */
  readonly showSubMenu: boolean
  setShowSubMenu(isShown: boolean): void
}

const ignore = () => {}

export const RouteContext = createContext<RouteInfo>({
  route: 'homeTab',
  setRoute: ignore,
  isPortrait: true,
  showMenu: false,
  setShowMenu: ignore,
  showSubMenu: false,
  setShowSubMenu: ignore,
})
