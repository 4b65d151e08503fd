/*
 * Draws the line with its filled part, the marks, the thumb and the bubble, and lets the gesture
 * act on the whole box. `place` is the thumb's centre, measured from the left end of the line. The
 * line's layout writes `trackWidth`, which the fill and the bubble need for their positions. Marks
 * and bubble appear only when there are steps.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { type ComposedGesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { appTheme } from '@/core/theme/appTheme'
import { Bubble } from './Bubble'
import { Marks } from './Marks'
import type { Range } from './places'

type Props = {
  step: number
  markWidth: number
  gesture: ComposedGesture
  /** The x position of the thumb's centre. */
  place: SharedValue<number>
  progress: SharedValue<number>
  bounds: SharedValue<Range>
  trackWidth: SharedValue<number>
  thumbScale: SharedValue<number>
  bubble: SharedValue<number>
}

/** The moving parts. The animation thread moves them, so a change of amount causes no re-render. */
export const Track = memo((props: Props) => {
  const { step, markWidth, gesture, place, progress, bounds, trackWidth, thumbScale, bubble } = props
  // The thumb is larger than the marks, so that it covers the one it stands on: 16 for a mark of
  // 7.
  const size = markWidth + 9
  // The fill is as wide as the track and slides under its hidden overflow. At a width of 300 with
  // the thumb at 120 it moves by -180, which leaves 120 in view.
  const filled = useAnimatedStyle(() => ({
    transform: [{ translateX: place.value - trackWidth.value }],
  }))
  // Moves the left edge, hence the half size. The scale comes after the shift, so a grown thumb
  // stays centred on its place.
  const thumb = useAnimatedStyle(() => ({
    transform: [{ translateX: place.value - size / 2 }, { scale: thumbScale.value }],
  }))
  return (
    <GestureDetector gesture={gesture}>
      <View style={[styles.box, { paddingBottom: step ? 15 : 10 }]}>
        <View
          style={styles.line}
          onLayout={(event) => {
            // The width is known only after layout, and is written again whenever the line's
            // layout changes.
            trackWidth.value = event.nativeEvent.layout.width
          }}
        >
          <View style={styles.track}>
            <Animated.View style={[styles.filled, filled]} />
          </View>
          {step > 0 && (
            <View style={[styles.marks, { top: (lineHeight - markWidth) / 2 }]}>
              <Marks step={step} size={markWidth} progress={progress} range={bounds} />
            </View>
          )}
          <Animated.View testID="thumb" style={[styles.thumb, { width: size, height: size }, thumb]} />
          {step > 0 && (
            <Bubble progress={progress} range={bounds} place={place} trackWidth={trackWidth} shown={bubble} />
          )}
        </View>
      </View>
    </GestureDetector>
  )
})

const { colors } = appTheme
/**
 * Marks are centred within this height: a mark of 7 starts at (16 - 7) / 2 = 4.5.
 */
const lineHeight = 16
const styles = StyleSheet.create({
  box: { paddingTop: 15 },
  line: { justifyContent: 'center', height: lineHeight },
  track: { height: 2, overflow: 'hidden', backgroundColor: '#5C5C5C' },
  filled: { height: 2, backgroundColor: colors.black },
  marks: { position: 'absolute', left: 0, right: 0 },
  thumb: {
    position: 'absolute',
    left: 0,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.black,
    backgroundColor: colors.grey9,
  },
})
