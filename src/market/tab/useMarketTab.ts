import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { type RefObject, useCallback, useEffect, useRef, useState } from 'react'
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

/** Opens the tab requested by the route, or by the product page that the user returns from. */
function useStartTab(list: ProductList, wanted: RefObject<number | undefined>) {
  const navigation = useNavigation()
  const open = useCallback(() => {
    const tab = startTab(wanted.current)
    if (tab !== undefined && tab !== list.page.tabindex) list.changeTab(tab)
  }, [list, wanted])
  useEffect(() => {
    const back = emitor(EMIT_TYPE.BACK_TYPE)
    back.on(({ backTab }: { backTab?: number }) => {
      wanted.current = backTab
      if (navigation.isFocused()) open()
    })
    return () => back.off()
  }, [navigation, open, wanted])
  return open
}

export function useMarketTab(defTab?: number) {
  const [list] = useState(() => new ProductList(page, 'market'))
  const wanted = useRef(defTab)
  const openStartTab = useStartTab(list, wanted)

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
        // Another product picked on the page drops its `backTab`; the list then stays as it was left.
        wanted.current = undefined
        openProduct(kind, code, { backTab: tab })
      }),
    [list],
  )
  return { list, handleItemPress }
}
