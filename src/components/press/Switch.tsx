/*
 * Draws an on/off switch whose thumb position lives in a shared value, apart from `value`. A press
 * doesn't move the thumb by itself: the parent gets a function and starts the slide by calling it,
 * while the track's colour follows `value` on render. A change of `value` outside a press slides
 * the thumb through the effect.
 */
import { type ReactNode, type Ref, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { appTheme } from '@/core/theme/appTheme'
import { PressableOpacity, type PressHandle } from './PressableOpacity'
import { touchTarget } from './touchTarget'

const { colors } = appTheme

type Props = {
  value?: boolean
  /** Called with `animate`: change the value, then call it to move the switch. */
  onPress?: (animate: () => void) => void
  /** The initial position. */
  originValue?: boolean
  duration?: number
  offColor?: string
  /** A label inside. */
  children?: ReactNode
  innerRef?: Ref<PressHandle>
  accessibilityLabel?: string
}

const labelOffset = (share: number) => {
  'worklet'
  return 10 * (1 - share)
}
/**
 * The row lays the thumb out at its right end, so the shift is smallest when on: a share of 1
 * gives -1, 0.5 gives -8 and 0 gives -15.
 */
const thumbOffset = (share: number) => {
  'worklet'
  return -1 - 14 * (1 - share)
}

/** The switch of the settings' rows. */
export function Switch(props: Props) {
  const { value = false, onPress, originValue = value, duration = 200, offColor = colors.grey5 } = props
  // 1 is on, at the right end.
  const place = useSharedValue(originValue ? 1 : 0)
  const isPressed = useRef(false)
  // The value that the effect saw last. It starts equal to `value`, so mounting starts no slide,
  // and a differing `originValue` holds until `value` changes.
  const shown = useRef(value)

  const label = useAnimatedStyle(() => ({ transform: [{ translateX: labelOffset(place.value) }] }))
  const thumb = useAnimatedStyle(() => ({ transform: [{ translateX: thumbOffset(place.value) }] }))

  // Follows outside changes, such as settings from the server. During a press the parent calls `animate`.
  useEffect(() => {
    if (shown.current === value) return
    shown.current = value
    if (!isPressed.current) place.value = withTiming(value ? 1 : 0, { duration })
  }, [value, place, duration])

  const handleEnd = () => {
    isPressed.current = false
  }
  const handlePress = () => {
    // Drops further taps until the slide has ended. Only its end clears the flag, so the parent
    // has to call `animate` before the switch takes another press.
    if (isPressed.current) return
    isPressed.current = true
    // `value` is that of the pressed render: a switch pressed while off slides to 1 even if the
    // parent changes the value first.
    onPress?.(() => {
      place.value = withTiming(value ? 0 : 1, { duration }, () => scheduleOnRN(handleEnd))
    })
  }

  return (
    <PressableOpacity
      ref={props.innerRef}
      accessibilityRole="switch"
      aria-checked={value}
      accessibilityLabel={props.accessibilityLabel}
      hitSlop={touchTarget(36, 20)}
      onPress={handlePress}
      style={[styles.track, { backgroundColor: value ? colors.primary : offColor }]}
    >
      <Animated.View style={[styles.label, label]}>{props.children}</Animated.View>
      <Animated.View style={[styles.thumb, thumb]} />
    </PressableOpacity>
  )
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', width: 36, padding: 2, borderRadius: 15 },
  label: { flex: 1, justifyContent: 'center' },
  thumb: { width: 16, height: 16, borderRadius: 8, backgroundColor: colors.lightText },
})
