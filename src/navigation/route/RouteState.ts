import { makeAutoObservable } from 'mobx'
import type { RouteInfo } from './RouteContext'
import { menu, subMenu } from './routeNames'

/**
 * The value of `RouteContext`. It stays the same object, because a new value would make React search the whole app for
 * readers at every change of screen.
 */
export class RouteState implements RouteInfo {
  route = 'homeTab'
  isPortrait = true
  showMenu = true
  showSubMenu = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setRoute(route: string) {
    if (route === this.route) return
    this.route = route
    this.showMenu = this.isPortrait && menu.includes(route)
    this.showSubMenu = this.isPortrait && subMenu.includes(route)
  }

  /** What a sheet has hidden comes back with the next route, not when the phone is turned. */
  setIsPortrait(isPortrait: boolean) {
    this.isPortrait = isPortrait
  }

  setShowMenu(isShown: boolean) {
    this.showMenu = isShown
  }

  setShowSubMenu(isShown: boolean) {
    this.showSubMenu = isShown
  }
}
