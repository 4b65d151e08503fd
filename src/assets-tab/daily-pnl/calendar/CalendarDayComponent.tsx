/*
 * Draws one cell of the calendar from a date and the figures for that day. With figures, the cell
 * is a button that shows a short result over a tint and tells its parent when it is pressed.
 * Without them, it is a faded, plain number. The cell keeps no state: the parent decides which day
 * is open.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import type { ProfitDay } from '@/account/DailyProfit'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { useColorTheme } from '@/components/useColorTheme'
import { appTheme } from '@/core/theme/appTheme'
import { signColor } from '../../signColor'
import { cellText } from '../profitTexts'

type Props = {
  date: string
  /** Nothing for a day outside the period. */
  profitData?: ProfitDay
  isOpen: boolean
  onPress: () => void
}

/** One day of the calendar, tinted by its result. */
export const CalendarDayComponent = observer(({ date, profitData, isOpen, onPress }: Props) => {
  const { riseBackground, fallBackground } = useColorTheme().riseFallTheme
  // The last two characters are the day of the month, and `Number` drops the leading zero:
  // "2026-12-05" gives "05" and then 5.
  const day = Number(date.slice(-2))
  if (!profitData) {
    return (
      <View style={[styles.cell, styles.outside]}>
        <Text style={styles.outsideDay}>{day}</Text>
      </View>
    )
  }
  // Zero and null both go without a tint, yet their texts differ: `cellText` gives "0.00" for zero
  // and "--" for null.
  const { netIncome } = profitData
  const text = cellText(netIncome)
  return (
    <PressableOpacity
      accessibilityLabel={`${date}: ${text}`}
      aria-expanded={isOpen}
      style={[styles.cell, isOpen && styles.open]}
      onPress={onPress}
    >
      {!!netIncome && (
        <View style={[styles.tint, { backgroundColor: netIncome > 0 ? riseBackground : fallBackground }]} />
      )}
      <Text style={styles.day}>{day}</Text>
      <Text style={[styles.result, { color: signColor(netIncome, colors.lightText) }]}>{text}</Text>
    </PressableOpacity>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 5,
    // Android draws nothing in a round, clipped view that has lost its border.
    borderWidth: 0,
    backgroundColor: colors.divider1,
  },
  open: { borderWidth: 1, borderColor: colors.grey5 },
  outside: { opacity: 0.5 },
  outsideDay: { color: colors.grey5 },
  tint: { position: 'absolute', inset: 0, opacity: 0.25 },
  day: { lineHeight: 18, color: colors.lightText },
  result: { fontSize: guide.fontSize.XS, lineHeight: 13 },
})
