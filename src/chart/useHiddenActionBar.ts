import { useContext, useEffect } from 'react'
import { RouteContext } from '@/navigation/route/RouteContext'

/** Hides the product page's action bar while something else needs the space. */
export function useHiddenActionBar(isHidden: boolean) {
  const { setShowSubMenu } = useContext(RouteContext)
  useEffect(() => {
    if (!isHidden) return
    setShowSubMenu(false)
    return () => setShowSubMenu(true)
  }, [isHidden, setShowSubMenu])
}
