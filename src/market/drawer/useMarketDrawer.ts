/*
 * Connects the market drawer's product list to the drawer's open state. Opening shows the list,
 * and closing hides it and restores what the screen below relies on. A pressed product passes
 * through `list.press`, whose callback closes the drawer and hands the choice to `pickProduct`.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { useCallback, useContext, useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { Storage } from '@/core/Storage'
import { SocketMessageSkipHelper } from '@/core/sockets/SocketMessageSkipHelper'
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import { RouteContext } from '@/navigation/route/RouteContext'
import { ProductList } from '../list/ProductList'
import { PageController } from '../PageController'
import { SheetDrawer } from '../SheetDrawer'
import { pickProduct } from './pickProduct'

/** Tab, groups, order and search outlive the drawer. */
const page = new PageController()

const close = () => navigator.closeDrawer('TradeDrawer')

export function useMarketDrawer() {
  const isOpen = useDrawerStatus() === 'open'
  const screen = useContext(RouteContext)
  // The initializer makes one list per mounted hook, while the `page` behind it is shared by them
  // all.
  const [list] = useState(() => new ProductList(page, 'drawer'))
  // Nothing is rendered until the drawer is first opened.
  const wasOpen = useRef(false)
  wasOpen.current ||= isOpen

  // The cleanup also runs if the hook unmounts while the drawer is open.
  useEffect(() => {
    if (!isOpen) return
    SocketMessageSkipHelper.setInMultiPages(true)
    // Read before the list is shown, while it is still the covered list's tab. If that is
    // perpetual and the user switches to spot in the drawer, closing stores perpetual again.
    const coveredTab = Storage.getMarketTab()
    const hide = list.show()
    return () => {
      hide()
      // The sockets drop frames for other tabs, so restore the tab of the list under the drawer.
      Storage.setMarketTab(coveredTab)
      Keyboard.dismiss()
      SheetDrawer.setIsVisible(false)
      SocketMessageSkipHelper.setInMarketDrawerPage()
      SocketMessageSkipHelper.setInNormalPages()
    }
  }, [isOpen, list])

  const handleItemPress = useCallback(
    (kind: Kind, code: string, tab: number) =>
      list.press(tab, () => {
        close()
        pickProduct(kind, code, screen.route)
      }),
    [list, screen],
  )
  return { list, isDrawn: wasOpen.current, close, handleItemPress }
}
