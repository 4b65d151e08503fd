import { cloneElement, type ReactElement, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Backdrop } from '@/components/dialogs/Backdrop'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { ScreenEdge } from '@/components/dialogs/ScreenEdge'
import { useScreenBlur } from '@/components/useScreenBlur'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  show: boolean
  /** Called when the sheet has slid out; the parent then hides it. */
  close: () => void
  /** How far the content slides. */
  height: number
  /** Gets the sheet's slide-out as `_bottomClose`. */
  children: ReactElement<{ _bottomClose?: () => void }>
}

const fade = { duration: 150 }
const slide = { duration: 300 }

/** A sheet as high as its content, in a window over everything. */
export function WalletBottomSheet({ show, close, height, children }: Props) {
  const opacity = useSharedValue(0)
  const offset = useSharedValue(height)
  // While it slides out, its options pass under the finger: a second tap would choose another one.
  const [isLeaving, setIsLeaving] = useState(false)
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }))
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }))

  useEffect(() => {
    opacity.value = show ? withTiming(1, fade) : 0
    offset.value = show ? withTiming(0, slide) : height
    setIsLeaving(false)
  }, [show, height, opacity, offset])

  // A link may open another page.
  useScreenBlur(close)
  const slideOut = () => {
    setIsLeaving(true)
    opacity.value = withTiming(0, fade)
    offset.value = withTiming(height, slide, (isFinished) => {
      if (isFinished) scheduleOnRN(close)
    })
  }
  return (
    <ModalWindow isVisible={show} isLeaving={isLeaving} animationType="none" onRequestClose={slideOut}>
      <Animated.View style={[styles.layer, fading]}>
        <Backdrop style={styles.backdrop} onPress={slideOut} />
        <Animated.View style={sliding}>
          {cloneElement(children, { _bottomClose: slideOut })}
          <ScreenEdge at="bottom" color={appTheme.colors.bottomBackground} />
        </Animated.View>
      </Animated.View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: '#00000080' },
})
