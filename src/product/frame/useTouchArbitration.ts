import { useMemo, useRef, useState } from 'react'
import { type GestureResponderEvent, Platform } from 'react-native'

/** On Android a finger that moves sideways, over the chart or the tabs, keeps the page from scrolling until it lifts. */
export function useTouchArbitration() {
  const [isSideways, setIsSideways] = useState(false)
  const last = useRef({ pageX: 0, pageY: 0 })

  const touchHandlers = useMemo(() => {
    if (Platform.OS !== 'android') return {}
    const handleEnd = () => setIsSideways(false)
    return {
      onTouchStart({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
        last.current = { pageX, pageY }
        // A touch that a native scroller took over sends no end event.
        handleEnd()
      },
      onTouchMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
        if (Math.abs(pageX - last.current.pageX) > Math.abs(pageY - last.current.pageY)) setIsSideways(true)
        last.current = { pageX, pageY }
      },
      onTouchEnd: handleEnd,
      onTouchCancel: handleEnd,
    }
  }, [])

  return { scrollEnabled: !isSideways, touchHandlers }
}
