/*
 * Gathers what the product pages have in common: full screen, scrolling, the product's holds and
 * the way back. PageFrame attaches the refs and handlers, and its layout and scroll events feed
 * the two covers and SheetPosition. The covers then tell whether the quote block and the tab body
 * are in sight. Focus, streams and the mounted flag follow the life of the page through effects.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { useWhileShown } from '@/components/useWhileShown'
import type { TicketKind } from '@/core/trading/kinds'
import type { RouteParams } from '@/navigation/route/RouteParams'
import { useTradeMode } from '@/trade/shared/TradeMode'
import type { PageList } from '@/trade/sheet/stores/SheetPosition'
import { leavePage } from './leavePage'
import { pageHolds } from './pageHolds'
import { SheetCover } from './SheetCover'
import { useProductFocus } from './useProductFocus'

export type PageParams = RouteParams['productPage']

/** The behaviour shared by the margin, spot and perpetual pages. */
export function usePageFrame(kind: TicketKind, params?: PageParams) {
  const { SheetPosition, isDemo } = useTradeMode()
  const [fullScreen, setFullScreen] = useState(false)
  const scrollViewRef = useRef<FlatList<never>>(null)
  const contentRef = useRef<View>(null)
  const tabsRef = useRef<View>(null)
  // The initializer makes each cover once, so its measurements survive renders.
  const [tabBodyCover] = useState(() => new SheetCover())
  const [quoteCover] = useState(() => new SheetCover())
  const covers = [quoteCover, tabBodyCover]
  const { stream, mounted } = pageHolds[kind]

  useOfflineNotice()
  useEffect(() => {
    // The ref is read at the time of the call, so the registered object keeps working when full
    // screen removes the list and later brings a new one.
    const list: PageList = { scrollToOffset: (to) => scrollViewRef.current?.scrollToOffset(to) }
    SheetPosition.setMarginChartScrollRef(list)
    return () => {
      // A replacing page registers its list before this one unmounts. Without the comparison, this
      // cleanup would clear the newer page's list.
      if (SheetPosition.marginChartScrollRef === list) SheetPosition.setMarginChartScrollRef(null)
    }
  }, [SheetPosition])
  // The hold's release serves as the effect's cleanup. A demo page takes no hold and leaves the
  // flag alone.
  useEffect(() => (isDemo ? undefined : mounted.hold()), [isDemo, mounted])
  useProductFocus(kind, params)
  useWhileShown(() => stream.hold())

  const scrollToTabs = useCallback(() => {
    if (!contentRef.current) return
    // Measuring against the content rather than the window gives an offset that doesn't depend on
    // how far the page is scrolled now.
    tabsRef.current?.measureLayout(contentRef.current, (_left, offset) =>
      scrollViewRef.current?.scrollToOffset({ offset, animated: true }),
    )
  }, [])

  return {
    fullScreen,
    setFullScreen,
    scrollViewRef,
    contentRef,
    tabsRef,
    scrollToTabs,
    quoteCover,
    tabBodyCover,
    handleQuoteLayout: ({ nativeEvent }: LayoutChangeEvent) => quoteCover.setTop(nativeEvent.layout.y),
    handleTabBodyLayout: ({ nativeEvent }: LayoutChangeEvent) => tabBodyCover.setTop(nativeEvent.layout.y),
    // The list begins below the title, and both covers need that height to turn a place in the
    // content into a place on the page.
    handleListLayout({ nativeEvent }: LayoutChangeEvent) {
      for (const cover of covers) cover.setListTop(nativeEvent.layout.y)
    },
    handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      SheetPosition.setChartScrollViewOffsetY(nativeEvent.contentOffset.y)
      for (const cover of covers) cover.setScrolled(nativeEvent.contentOffset.y)
    },
    // The focused item is cleared before navigating, so the key doesn't outlast the visit.
    handleBack() {
      SheetPosition.setFocusItemKey('')
      leavePage(params?.backTab)
    },
  }
}

export type Frame = ReturnType<typeof usePageFrame>
