import { createContext } from 'react'

const ignore = () => {}

/** What the bars and sheets around the screens need to know of the screen. */
export const RouteContext = createContext({
  /** The route on screen. */
  route: 'homeTab',
  setRoute: ignore as (name: string) => void,
  isPortrait: true,
  /** Whether the bottom tab bar shows. An override lasts until the route changes. */
  showMenu: false,
  setShowMenu: ignore as (isShown: boolean) => void,
  /** Whether a product's action bar may show. An override lasts until the route changes. */
  showSubMenu: false,
  setShowSubMenu: ignore as (isShown: boolean) => void,
})
