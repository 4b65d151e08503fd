import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, type View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Screen } from '@/core/theme/Screen'
import { AboveKeyboard } from '@/platform/screenEdges'
import { Boundary } from '../boundary/Boundary'
import { closedLayers } from '../press/closedLayers'
import { DoubleTapShield } from '../press/DoubleTapShield'
import { Inert } from '../sight/Inert'
import { useLayer } from '../useLayer'
import { AboveAll } from './Windows'

type Props = {
  /** How it comes and goes. */
  animationType?: 'fade' | 'slide' | 'none'
  /** Its content has left by itself. */
  closesAtOnce?: boolean
  /** Its content is sliding out. */
  isLeaving?: boolean
  /** It only frames a `BottomSheet`, which slides out by itself before the window closes. */
  isFrame?: boolean
  onRequestClose?: () => void
  testID?: string
  children?: ReactNode
}
export type WindowProps = Props & { isVisible?: boolean }

const motion = { duration: 250 }

type LifeProps = Props & { isOpen: boolean; onGone: () => void }

/** One opening of a window, until it has faded out. */
function Life(props: LifeProps) {
  const { isOpen, onGone, animationType = 'fade', closesAtOnce = animationType === 'none' } = props
  const shown = useSharedValue(animationType === 'none' ? 1 : 0)
  useEffect(() => {
    if (isOpen) shown.value = withTiming(1, motion)
    else if (closesAtOnce) onGone()
    else shown.value = withTiming(0, motion, () => scheduleOnRN(onGone))
  }, [shown, isOpen, closesAtOnce, onGone])
  const look = useAnimatedStyle(() =>
    animationType === 'slide'
      ? { transform: [{ translateY: (1 - shown.value) * Screen.screenHeight }] }
      : { opacity: shown.value },
  )
  return (
    <AboveAll>
      <Boundary place="window" isStrip onLeave={props.onRequestClose}>
        <Window {...props} look={look} />
      </Boundary>
    </AboveAll>
  )
}

function Window(props: LifeProps & { look: ReturnType<typeof useAnimatedStyle> }) {
  const isOpen = props.isOpen && !props.isLeaving
  const view = useRef<View>(null)
  // Touches and the focus go as soon as it closes, not when it has faded or slid out.
  useLayer(view, isOpen, props.onRequestClose)
  const isCounted = isOpen && !props.isFrame
  useEffect(() => (isCounted ? closedLayers.add : undefined), [isCounted])
  return (
    <Inert
      ref={view}
      isInert={!isOpen}
      pointerEvents={isOpen ? 'auto' : 'none'}
      testID={props.testID}
      role="dialog"
      style={StyleSheet.absoluteFill}
    >
      <Animated.View style={[styles.all, props.look]}>
        <AboveKeyboard>{props.children}</AboveKeyboard>
        <DoubleTapShield />
      </Animated.View>
    </Inert>
  )
}

/**
 * A window over everything, each opening on top of those before it. It is a view like any other: iPhones lose
 * system modals that open or close while another one moves.
 */
export function ModalWindow({ isVisible = false, ...window }: WindowProps) {
  const [life, setLife] = useState({ number: 0, isOpen: false, isOver: true })
  if (isVisible !== life.isOpen)
    // Opened again while it fades out, it is a new window, on top of all others.
    setLife({ number: life.number + Number(isVisible), isOpen: isVisible, isOver: false })
  const handleGone = useCallback(() => setLife((now) => ({ ...now, isOver: !now.isOpen })), [])
  // What it shows may be gone from the stores when it closes.
  const last = useRef(window)
  if (isVisible) last.current = window
  return life.isOver ? null : (
    <Life key={life.number} {...last.current} isOpen={isVisible} onGone={handleGone} />
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
