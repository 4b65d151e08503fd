import { useState } from 'react'
import { useDateFilter } from '../filters/useDateFilter'

/** A history's date range in the server's format (device time, no zone), and its picker. */
export function useHistoryDays() {
  const [visible, setVisible] = useState(false)
  const { range, pickerProps } = useDateFilter(() => setVisible(false))
  return {
    from: `${range.startDate} 00:00:00`,
    to: `${range.endDate} 23:59:59`,
    pickerProps: { ...pickerProps, visible, minDate: '1990-01-01' },
    showCustomizeSelectDate: () => setVisible(true),
  }
}
