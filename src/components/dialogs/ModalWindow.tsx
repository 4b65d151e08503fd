import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Screen } from '@/core/theme/Screen'
import { AboveKeyboard } from '@/platform/screenEdges'
import { Boundary } from '../boundary/Boundary'
import { closedLayers } from '../press/closedLayers'
import { useLayer } from '../useLayer'
import { AboveAll } from './Windows'

type Props = {
  animationType?: 'fade' | 'slide' | 'none'
  onRequestClose?: () => void
  testID?: string
  children?: ReactNode
}
export type WindowProps = Props & { isVisible?: boolean }

const opening = { duration: 250 }

function Window({ animationType = 'fade', onRequestClose, testID, children }: Props) {
  const view = useRef<View>(null)
  useLayer(view, true, onRequestClose)
  useEffect(() => closedLayers.add, [])

  const shown = useSharedValue(animationType === 'none' ? 1 : 0)
  useEffect(() => {
    shown.value = withTiming(1, opening)
  }, [shown])
  const look = useAnimatedStyle(() =>
    animationType === 'slide'
      ? { transform: [{ translateY: (1 - shown.value) * Screen.screenHeight }] }
      : { opacity: shown.value },
  )
  return (
    <Animated.View ref={view} testID={testID} role="dialog" style={[StyleSheet.absoluteFill, look]}>
      <AboveKeyboard>{children}</AboveKeyboard>
    </Animated.View>
  )
}

/**
 * A window over everything, each opening on top of those before it. It is a view like any other: iPhones lose
 * system modals that open or close while another one moves.
 */
export const ModalWindow = ({ isVisible = false, ...window }: WindowProps) =>
  isVisible && (
    <AboveAll>
      <Boundary place="window" isStrip onLeave={window.onRequestClose}>
        <Window {...window} />
      </Boundary>
    </AboveAll>
  )
