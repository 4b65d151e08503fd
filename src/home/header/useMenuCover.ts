import { useEffect } from 'react'
import { PageView } from '@/core/PageView'
import { containerRef, navigator } from '@/navigation/route/navigator'

/** Safe to run twice: the home tab and the assets tab each have a header that listens to the same menu. */
function followMenu() {
  const isOpen = navigator.isDrawerOpen('Drawer')
  const isCovered = PageView.page === 'showDrawer'
  if (isOpen && !isCovered) PageView.changeBackground()
  if (!isOpen && isCovered) PageView.resetBackground()
}

/** Tells the page whether the side menu covers it. */
export function useMenuCover() {
  useEffect(() => {
    followMenu()
    return containerRef.addListener('state', () => followMenu())
  }, [])
}
