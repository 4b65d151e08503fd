/*
 * Draws the percentage label that follows the slider's thumb. Its position, opacity and pointer
 * are worked out from shared values on the animation thread; only the number is React state,
 * because the text needs a render. The box stops at the ends of the track, and the pointer then
 * moves inside it towards the thumb.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { appTheme } from '@/core/theme/appTheme'
import { Text } from '../text/Text'
import { type Range, ratioOf } from './places'

type Props = {
  progress: SharedValue<number>
  range: SharedValue<Range>
  /** The x position of the thumb's centre. */
  place: SharedValue<number>
  trackWidth: SharedValue<number>
  /** 1 while it shows, 0 while it doesn't. */
  shown: SharedValue<number>
}

const width = 40
/** How far the pointer can move off centre when the bubble stops at the end of the track. */
const pointerReach = 11

/** The percentage over the thumb. It stays within the track. */
export function Bubble({ progress, range, place, trackWidth, shown }: Props) {
  const [percentage, setPercentage] = useState(0)
  useAnimatedReaction(
    () => Math.round(ratioOf(progress.value, range.value) * 100),
    (next, before) => {
      // State has to be set on the JS thread. Comparing the rounded numbers first limits the
      // renders to changes of a whole percent.
      if (next !== before) scheduleOnRN(setPercentage, next)
    },
  )
  const box = useAnimatedStyle(() => {
    // On a track 300 wide, a thumb at 10 gives -10, which is raised to 0, and a thumb at 295 gives
    // 275, which is lowered to 260.
    const left = Math.min(Math.max(0, place.value - width / 2), trackWidth.value - width)
    return { opacity: shown.value, transform: [{ translateX: left }] }
  })
  const pointer = useAnimatedStyle(() => {
    // Must be the same sum as for the box, or the pointer would no longer aim at the thumb.
    const left = Math.min(Math.max(0, place.value - width / 2), trackWidth.value - width)
    // The thumb's distance from the middle of the box, 0 while the box moves freely. With the box
    // stopped at 0 and the thumb at 5 it is -15, limited to -11 below.
    const lean = place.value - left - width / 2
    return {
      transform: [{ translateX: Math.min(pointerReach, Math.max(-pointerReach, lean)) }, { rotate: '45deg' }],
    }
  })
  return (
    <Animated.View style={[styles.box, box]} pointerEvents="none">
      <Animated.View style={[styles.pointer, pointer]} />
      <View style={styles.pill}>
        <Text style={styles.text}>{`${percentage}%`}</Text>
      </View>
    </Animated.View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  box: { position: 'absolute', bottom: 26, left: 0, width, alignItems: 'center' },
  pill: {
    justifyContent: 'center',
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: colors.black,
  },
  pointer: { position: 'absolute', bottom: -3.5, width: 7, height: 7, backgroundColor: colors.black },
  text: { fontSize: 12, lineHeight: 16, color: colors.grey4 },
})
