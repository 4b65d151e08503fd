import { useContext, useEffect } from 'react'
import { RouteContext } from '@/navigation/route/RouteContext'

/** Takes the product page's action bar away for as long as something needs its room. */
export function useHiddenActionBar(isHidden: boolean) {
  const { setShowSubMenu } = useContext(RouteContext)
  useEffect(() => {
    if (!isHidden) return
    setShowSubMenu(false)
    return () => setShowSubMenu(true)
  }, [isHidden, setShowSubMenu])
}
