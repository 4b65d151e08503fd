/*
 * Joins three wheels into one date. The parent holds the day: a wheel reports a new year, month or
 * day of the month, which is put into the current date, brought within the bounds and handed up,
 * and the wheels then follow the `date` that comes back. The states of the three wheels are merged
 * into one, so the parent sees a single wheel that spins or rests.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Lang } from '@/core/language/Lang'
import { appTheme } from '@/core/theme/appTheme'
import { dateSetMultiple } from '@/core/time/dateHelpers'
import { rowHeight, type WheelState } from './useWheel'
import { Wheel, type WheelRow } from './Wheel'

/** Days are texts of the form "YYYY-MM-DD". */
type Props = {
  date: string
  minimumDate?: string
  maximumDate: string
  /**
   * Called with the day after correction, also when that equals the current `date`.
   */
  onDateChange: (date: string) => void
  onStateChange?: (state: WheelState) => void
}
type Unit = 'year' | 'month' | 'date'

/**
 * Both ends are included: 1 to 3 gives 1, 2, 3.
 */
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => from + at)

const useMonthNames = (locale: string) =>
  useMemo(() => {
    // The 15th is far from either end of a month, so a shift of hours cannot change the name.
    const names = new Intl.DateTimeFormat(locale, { month: 'long' })
    return numbers(0, 11).map((month) => names.format(new Date(2000, month, 15)))
  }, [locale])

/** Year, month and day side by side. Turned beyond a bound, it comes back to that bound. */
export const DateWheel = observer((props: Props) => {
  const { date, minimumDate = '1970-01-01', maximumDate, onDateChange, onStateChange } = props
  const { t } = useTranslation()
  const months = useMonthNames(Lang.datePickerLocale)
  // Kept across renders and changed in place, since it is needed only to merge the states.
  const spinning = useRef(new Set<Unit>()).current

  const shown = dayjs(date)
  const [first, last] = [dayjs(minimumDate), dayjs(maximumDate)]
  // Compares by whole months or days, so the month that holds a bound stays enabled. With a
  // minimum of 2023-06-15, June 2023 can be pressed and May cannot.
  const isOutside = (unit: 'month' | 'date', value: number) => {
    const moved = shown.set(unit, value)
    return moved.isBefore(first, unit) || moved.isAfter(last, unit)
  }

  const handleChange = (unit: Unit, value: number) => {
    // Row 31 can be reached by turning even in April, where it becomes 30. The texts have fixed
    // widths, so comparing them as strings compares the days.
    const day =
      dateSetMultiple(date, { [unit]: unit === 'date' ? Math.min(value, shown.daysInMonth()) : value }) ??
      date
    if (day < minimumDate) onDateChange(minimumDate)
    else if (day > maximumDate) onDateChange(maximumDate)
    else onDateChange(day)
  }
  // If the year and the month both spin and the month stops, the parent still hears "spinning".
  const handleState = (unit: Unit, state: WheelState) => {
    if (state === 'spinning') spinning.add(unit)
    else spinning.delete(unit)
    onStateChange?.(spinning.size ? 'spinning' : 'idle')
  }
  const wheel = (unit: Unit, label: string, rows: WheelRow[]) => (
    <Wheel
      label={label}
      rows={rows}
      value={shown.get(unit)}
      onChange={(value) => handleChange(unit, value)}
      onStateChange={(state) => handleState(unit, state)}
    />
  )

  const yearRows = numbers(first.year(), last.year()).map((value) => ({ value, text: String(value) }))
  const monthRows = months.map((text, value) => ({ value, text, isDisabled: isOutside('month', value) }))
  // The column keeps 31 rows in any month, so its length does not change under the user.
  const dayRows = numbers(1, 31).map((value) => ({
    value,
    text: String(value),
    isDisabled: value > shown.daysInMonth() || isOutside('date', value),
  }))

  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      {wheel('year', t('kit.year'), yearRows)}
      {wheel('month', t('kit.month'), monthRows)}
      {wheel('date', t('kit.day'), dayRows)}
    </View>
  )
})

/**
 * The band marks the third of five visible rows, where a wheel at rest shows its value.
 */
const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  band: {
    position: 'absolute',
    top: 2 * rowHeight,
    right: 0,
    left: 0,
    height: rowHeight,
    borderRadius: 6,
    backgroundColor: appTheme.colors.grey4,
  },
})
