import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { orientation } from '@/platform/orientation'
import { RouteContext } from './route/RouteContext'
import { menu, subMenu } from './route/routeNames'

function useIsPortrait() {
  const [isPortrait, setIsPortrait] = useState(true)
  useEffect(() => orientation.onChange(setIsPortrait), [])
  return isPortrait
}

export function RouteContextProvider({ children }: { children: ReactNode }) {
  const isPortrait = useIsPortrait()
  const barsOf = (route: string) => ({
    route,
    showMenu: isPortrait && menu.includes(route),
    showSubMenu: isPortrait && subMenu.includes(route),
  })
  const [shown, setShown] = useState(() => barsOf('homeTab'))

  // What a sheet has hidden comes back with the next route, not when the phone is turned.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  const setters = useMemo(
    () => ({
      setRoute: (route: string) => setShown((before) => (route === before.route ? before : barsOf(route))),
      setShowMenu: (showMenu: boolean) => setShown((before) => ({ ...before, showMenu })),
      setShowSubMenu: (showSubMenu: boolean) => setShown((before) => ({ ...before, showSubMenu })),
    }),
    [isPortrait],
  )
  const value = useMemo(() => ({ ...shown, ...setters, isPortrait }), [shown, setters, isPortrait])
  return <RouteContext.Provider value={value}>{children}</RouteContext.Provider>
}
