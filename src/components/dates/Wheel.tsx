/*
 * Shows rows in a scroll view and turns a stop or a press into the value of a row. The parent owns
 * `value`: it becomes a row index, `useWheel` scrolls there, and a pick goes up through `onChange`
 * and comes back as a new `value`.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Pressable } from '../press/Pressable'
import { Text } from '../text/Text'
import { rowHeight, useWheel, type WheelState } from './useWheel'

/**
 * A disabled row takes no press, but a turn can still stop on it, so `onChange` must cope with its
 * value.
 */
export type WheelRow = { value: number; text: string; isDisabled?: boolean }

type Props = {
  label: string
  rows: WheelRow[]
  value: number
  /** The wheel turns back unless `value` follows. */
  onChange: (value: number) => void
  onStateChange: (state: WheelState) => void
}

/** A column that is turned, or pressed, to one of its rows. */
export function Wheel({ label, rows, value, onChange, onStateChange }: Props) {
  // A value without a row gives -1, which is raised to the first row.
  const index = Math.max(
    0,
    rows.findIndex((row) => row.value === value),
  )
  // Without rows the index is -1, and the current value is reported again.
  const onPick = (at: number) => onChange(rows[at]?.value ?? value)
  // `litIndex` follows the row passing the middle during a turn, while `index` remains the checked
  // one.
  const { litIndex, scrollProps } = useWheel({ index, count: rows.length, onPick, onStateChange })
  return (
    <ScrollView
      {...scrollProps}
      accessibilityRole="radiogroup"
      accessibilityLabel={label}
      style={styles.wheel}
      contentContainerStyle={styles.rows}
      showsVerticalScrollIndicator={false}
      snapToInterval={rowHeight}
      decelerationRate="fast"
      scrollEventThrottle={16}
    >
      {rows.map((row, at) => (
        <Pressable
          key={row.value}
          accessibilityRole="radio"
          aria-checked={at === index}
          disabled={row.isDisabled}
          style={styles.row}
          onPress={() => onPick(at)}
        >
          <Text style={[styles.text, at === litIndex && styles.lit, row.isDisabled && styles.disabled]}>
            {row.text}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const { colors, guide } = appTheme
/**
 * Padding of two rows, 80 of the 200 in height, lets the first and last rows reach the middle.
 */
const styles = StyleSheet.create({
  wheel: { flex: 1, height: 5 * rowHeight },
  rows: { paddingVertical: 2 * rowHeight },
  row: { alignItems: 'center', justifyContent: 'center', height: rowHeight },
  text: { fontSize: guide.fontSize.L, color: colors.grey5, fontVariant: ['tabular-nums'] },
  lit: { fontWeight: '500', color: colors.lightText },
  disabled: { color: colors.grey6 },
})
