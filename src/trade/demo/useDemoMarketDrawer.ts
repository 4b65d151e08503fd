/*
 * Runs the product drawer of demo mode: it shows the list while the drawer is open, lets margin
 * quotes through the socket filter for that time, and hands a pressed product to pickProduct in
 * demo mode. The filter flags are shared, so they are saved on opening and restored on closing or
 * unmounting.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { useCallback, useContext, useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { Storage } from '@/core/Storage'
import { SocketMessageSkipHelper } from '@/core/sockets/SocketMessageSkipHelper'
import type { Kind } from '@/core/trading/kinds'
import { pickProduct } from '@/market/drawer/pickProduct'
import { ProductList } from '@/market/list/ProductList'
import { PageController } from '@/market/PageController'
import { DemoSheetDrawer } from '@/market/SheetDrawer'
import { navigator } from '@/navigation/route/navigator'
import { RouteContext } from '@/navigation/route/RouteContext'
import { demoMode } from '../shared/TradeMode'

/** Group, sort order and search are kept when the drawer closes or demo mode ends. */
const page = new PageController()

const close = () => navigator.closeDrawer('TradeDrawer')

/** Saves the sockets' filter flags. The returned function restores them. */
function keepSocketFlags() {
  const marketTab = Storage.getMarketTab()
  const isInMultiPage = Storage.getIsInMultiPage()
  const isDrawerOpen = Storage.getIsDrawerOpen()
  return () => {
    Storage.setMarketTab(marketTab)
    Storage.setIsInMultiPage(isInMultiPage)
    Storage.setIsDrawerOpen(isDrawerOpen)
  }
}

export function useDemoMarketDrawer() {
  const isOpen = useDrawerStatus() === 'open'
  const screen = useContext(RouteContext)
  // Created once per mounted drawer, while the page it works on belongs to the module and outlives
  // it.
  const [list] = useState(() => new ProductList(page, 'drawer', { searchesIds: false }))
  // The drawer is not rendered until it is first opened.
  const wasOpen = useRef(false)
  wasOpen.current ||= isOpen

  useEffect(() => {
    if (!isOpen) return
    // Has to come before the next two calls, which between them change these flags. Saved later,
    // the drawer's own values would be put back.
    const restoreSocketFlags = keepSocketFlags()
    SocketMessageSkipHelper.setInMultiPages(true)
    const hide = list.show()
    return () => {
      // The list is hidden first, so the saved flags are written last and stand.
      hide()
      restoreSocketFlags()
      Keyboard.dismiss()
      DemoSheetDrawer.setIsVisible(false)
    }
  }, [isOpen, list])

  const handleItemPress = useCallback(
    (kind: Kind, code: string, tab: number) =>
      list.press(tab, () => {
        close()
        pickProduct(kind, code, screen.route, demoMode)
      }),
    [list, screen],
  )
  return { list, isDrawn: wasOpen.current, close, handleItemPress }
}
