import { useEffect, useState } from 'react'
import { useHiddenActionBar } from '@/chart/useHiddenActionBar'
import { Panel } from '@/trade/sheet/panels/Panel'
import type { Frame, PageParams } from '../frame/usePageFrame'
import type { BarRates, BookSource } from './BookSource'

type Sheet = 'group' | 'unit'

/** The lower tabs that a caller may open a page on: book, trades and info. */
const openableTabs = [0, 1, 2]

/** What the pages with an order book add to the frame. Call it after the frame's hook, which sets the product. */
export function useDepth(
  source: BookSource,
  { scrollToTabs, tabBodyCover }: Frame,
  { index, depth }: PageParams = {},
) {
  const { list } = source
  const [firstTab] = useState(index)
  const [unit, setUnit] = useState(source.firstUnit)
  const [sheet, setSheet] = useState<Sheet>()
  const [animateRate] = useState<BarRates>(() => ({ bid: [], ask: [] }))

  useEffect(() => {
    if (firstTab !== undefined && openableTabs.includes(firstTab)) list.setTabIndex(firstTab)
    const [finest] = list.depthGroups
    if (finest) list.setGroup(finest)
  }, [list, firstTab])

  // Each new timestamp is a request from the order sheet to show the book.
  useEffect(() => {
    if (!depth) return
    const timer = setTimeout(() => {
      list.setTabIndex(index ?? list.TAB.ORDER_BOOK)
      scrollToTabs()
    })
    return () => clearTimeout(timer)
  }, [depth, index, list, scrollToTabs])

  useHiddenActionBar(!!sheet)

  return {
    source,
    unit,
    setUnit,
    sheet,
    animateRate,
    cover: tabBodyCover,
    handleOpenSheet(name: Sheet) {
      Panel.setVisible(false)
      setSheet(name)
    },
    handleCloseSheet: () => setSheet(undefined),
  }
}

export type Depth = ReturnType<typeof useDepth>
