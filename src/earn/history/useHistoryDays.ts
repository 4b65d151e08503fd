/*
 * Turns the chosen days into two timestamps, from the first second of the start day to the last
 * second of the end day, and keeps whether the picker is open.
 */
import { useState } from 'react'
import { getTodayEndDate } from '@/core/time/dateHelpers'
import { lastDayOf } from '@/core/time/serverTime'
import { firstDay, useDateFilter } from '../filters/useDateFilter'

/** A history's date range in the servers' format, and its picker. */
export function useHistoryDays() {
  const [visible, setVisible] = useState(false)
  const { range, pickerProps } = useDateFilter(() => setVisible(false))
  // Only a range that ends today takes its last day from lastDayOf.
  const isUpToToday = range.endDate === getTodayEndDate()
  return {
    from: `${range.startDate} 00:00:00`,
    to: `${isUpToToday ? lastDayOf(range.endDate) : range.endDate} 23:59:59`,
    pickerProps: { ...pickerProps, visible, minDate: firstDay },
    showCustomizeSelectDate: () => setVisible(true),
  }
}
