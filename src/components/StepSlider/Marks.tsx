/*
 * Places a dot and a label at each step of the track, both ends included. The shared values are
 * only handed on to the highlighted dots, which watch them themselves.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { appTheme } from '@/core/theme/appTheme'
import { Text } from '../text/Text'
import { Mark } from './Mark'
import { MarkAnimated } from './MarkAnimated'
import type { Range } from './places'

type Props = { step: number; size: number; progress: SharedValue<number>; range: SharedValue<Range> }

/** The marks of all steps with their percentages. They keep still while the thumb moves. */
export const Marks = memo(({ step, size, progress, range }: Props) => {
  // With 4 steps this is 25. `step` must be above 0, which `Track` checks before it shows the
  // marks.
  const share = Math.round(100 / step)
  // The margin pulls each dot back by its share of its own size, so the first and last stay within
  // the track. With 4 steps and size 7, the middle one moves back 3.5.
  return Array.from({ length: step + 1 }, (_, index) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: a mark is its number.
      key={index}
      pointerEvents="none"
      style={[styles.place, { left: `${(index / step) * 100}%`, marginLeft: (-index / step) * size }]}
    >
      <Mark size={size} />
      <MarkAnimated index={index} progress={progress} step={step} range={range} props={{ size }} />
      <View style={[styles.label, { left: (size - labelWidth) / 2 }]}>
        <Text style={styles.text}>{`${index * share}%`}</Text>
      </View>
    </View>
  ))
})

/**
 * Wider than a dot, so the label's offset is negative: (7 - 35) / 2 = -14 centres it.
 */
const labelWidth = 35
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  label: { position: 'absolute', top: 13, width: labelWidth, alignItems: 'center' },
  text: { fontSize: 10, lineHeight: 13, color: appTheme.colors.grey5 },
})
