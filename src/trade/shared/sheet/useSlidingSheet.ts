import { useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native'
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import type { Modal, Slide } from '../../sheet/panels/Panel'
import { sheetEdge } from './sheetEdge'

const slideOutTime = 300
const spring = { duration: 400, dampingRatio: 1 }
const atOnce: Slide = (done) => done()

/** Slides the sheet in when it mounts, and out when its panel is asked to hide. */
export function useSlidingSheet(panel: Modal, firstHeight: number) {
  const offset = useSharedValue(panel.stopAnimate ? 0 : firstHeight)
  const height = useRef(firstHeight)
  const windowHeight = useWindowDimensions().height
  const [isLeaving, setIsLeaving] = useState(false)

  useEffect(() => {
    if (isLeaving) return
    sheetEdge.setTop(windowHeight - firstHeight)
    return () => sheetEdge.setTop()
  }, [windowHeight, firstHeight, isLeaving])

  useEffect(() => {
    let leaving: { done: () => void; timer: ReturnType<typeof setTimeout> } | undefined
    const finish = () => {
      const slide = leaving
      leaving = undefined
      clearTimeout(slide?.timer)
      slide?.done()
    }
    const slideOut: Slide = (done) => {
      if (leaving) return
      setIsLeaving(true)
      sheetEdge.setTop()
      offset.value = withTiming(height.current, { duration: slideOutTime })
      leaving = { done, timer: setTimeout(finish, slideOutTime) }
    }
    // Whoever comes back in the moment in which the panel is hidden meets this same sheet.
    panel.setAnimateIn((done) => {
      done()
      setIsLeaving(false)
      offset.value = withSpring(0, spring)
    })
    panel.setAnimateOut(slideOut)
    offset.value = withSpring(0, spring)
    return () => {
      if (panel.animateOut === slideOut) {
        panel.setAnimateIn(atOnce)
        panel.setAnimateOut(atOnce)
      }
      // A sheet that unmounts in mid-slide must not leave its panel marked as shown.
      finish()
    }
  }, [panel, offset])

  return {
    /** Then it must take no taps, like any sheet. */
    isLeaving,
    slide: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })),
    handleLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height
      sheetEdge.setHeight(height.current)
    },
  }
}
