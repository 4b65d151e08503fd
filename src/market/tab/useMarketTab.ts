import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { EMIT_TYPE, emitor } from '@/components/emitor'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import type { Kind } from '@/core/trading/kinds'
import { followLoading } from '../list/live/followLoading'
import { openProduct } from '../list/openProduct'
import { ProductList } from '../list/ProductList'
import { PageController } from '../PageController'
import { startTab } from './startTab'

/** Tab, groups and order outlive the screen. */
const page = new PageController()

/**
 * Opens the tab requested by the route, or by the product page that the user returns from. `forget` drops the request, for
 * a page that may come back without one.
 */
function useStartTab(list: ProductList, defTab?: number) {
  const wanted = useRef(defTab)
  const navigation = useNavigation()
  const open = useCallback(() => {
    const tab = startTab(wanted.current)
    if (tab !== undefined && tab !== list.page.tabindex) list.changeTab(tab)
  }, [list])
  useEffect(() => {
    const back = emitor(EMIT_TYPE.BACK_TYPE)
    back.on(({ backTab }: { backTab?: number }) => {
      wanted.current = backTab
      if (navigation.isFocused()) open()
    })
    return () => back.off()
  }, [navigation, open])
  const forget = useCallback(() => {
    wanted.current = undefined
  }, [])
  return { open, forget }
}

export function useMarketTab(defTab?: number) {
  const [list] = useState(() => new ProductList(page, 'market'))
  const { open: openStartTab, forget: forgetStartTab } = useStartTab(list, defTab)

  useFocusEffect(
    useCallback(() => {
      const hide = list.show()
      openStartTab()
      return hide
    }, [list, openStartTab]),
  )
  useOfflineNotice()
  useEffect(() => {
    const end = followLoading()
    return () => {
      end()
      page.setSearchVal('')
    }
  }, [])

  const handleItemPress = useCallback(
    (kind: Kind, code: string, tab: number) =>
      list.press(tab, () => {
        forgetStartTab()
        openProduct(kind, code, { backTab: tab })
      }),
    [list, forgetStartTab],
  )
  return { list, handleItemPress }
}
