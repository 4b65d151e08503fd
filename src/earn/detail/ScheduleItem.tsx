/*
 * Draws a ring with a thin line above and below it, beside the children. Stacked steps join into
 * one line, because the lower part stretches to the height of the content.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

type Props = { isFirst: boolean; isLast: boolean; children: ReactNode }

/** A step on a time line. */
export const ScheduleItem = ({ isFirst, isLast, children }: Props) => (
  <View style={styles.step}>
    <View style={styles.timeLine}>
      <View style={[styles.line, styles.above, isFirst && styles.hidden]} />
      <View style={styles.ring} />
      <View style={[styles.line, styles.below, isLast && styles.hidden]} />
    </View>
    <View style={styles.content}>{children}</View>
  </View>
)

const { colors } = appTheme
/**
 * A hidden line is only transparent and keeps its 12 points of height, so the first ring sits
 * level with its content like the others.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  timeLine: { alignItems: 'center', width: 13 },
  line: { width: 1, backgroundColor: colors.grey6 },
  above: { height: 12 },
  below: { flex: 1 },
  hidden: { opacity: 0 },
  ring: { width: 13, height: 13, borderWidth: 2, borderColor: colors.grey5, borderRadius: 7 },
  content: { flex: 1, paddingTop: 9, paddingBottom: 5 },
})
