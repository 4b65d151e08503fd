import { useCallback, useEffect, useRef, useState } from 'react'
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { networkStatus } from '@/core/net/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import type { RouteParams } from '@/navigation/route/RouteParams'
import { useTradeMode } from '@/trade/shared/TradeMode'
import type { PageList } from '@/trade/sheet/stores/SheetPosition'
import { leavePage } from './leavePage'
import { pageHolds } from './pageHolds'
import { SheetCover } from './SheetCover'
import { useProductFocus } from './useProductFocus'

export type PageParams = RouteParams['productPage']

/** What the margin, spot and perpetual page do alike. */
export function usePageFrame(kind: keyof typeof pageHolds, params?: PageParams) {
  const { Panel, SheetPosition, isDemo } = useTradeMode()
  const [fullScreen, setFullScreen] = useState(false)
  const scrollViewRef = useRef<FlatList<never>>(null)
  const contentRef = useRef<View>(null)
  const tabBodyRef = useRef<View>(null)
  const [tabBodyCover] = useState(() => new SheetCover(Panel))
  const { stream, mounted } = pageHolds[kind]

  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
    const list: PageList = { scrollToOffset: (to) => scrollViewRef.current?.scrollToOffset(to) }
    SheetPosition.setMarginChartScrollRef(list)
    return () => {
      if (SheetPosition.marginChartScrollRef === list) SheetPosition.setMarginChartScrollRef(null)
    }
  }, [SheetPosition])
  useEffect(() => (isDemo ? undefined : mounted.hold()), [isDemo, mounted])
  useProductFocus(kind, params)
  useWhileShown(() => stream.hold())

  const scrollToTabs = useCallback(() => {
    if (!contentRef.current) return
    tabBodyRef.current?.measureLayout(contentRef.current, (_left, offset) =>
      scrollViewRef.current?.scrollToOffset({ offset, animated: true }),
    )
  }, [])

  return {
    fullScreen,
    setFullScreen,
    scrollViewRef,
    contentRef,
    tabBodyRef,
    scrollToTabs,
    tabBodyCover,
    handleTabBodyLayout: ({ nativeEvent }: LayoutChangeEvent) => tabBodyCover.setTop(nativeEvent.layout.y),
    handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      SheetPosition.setChartScrollViewOffsetY(nativeEvent.contentOffset.y)
      tabBodyCover.setScrolled(nativeEvent.contentOffset.y)
    },
    handleBack() {
      SheetPosition.setFocusItemKey('')
      leavePage(params?.backTab)
    },
  }
}

export type Frame = ReturnType<typeof usePageFrame>
