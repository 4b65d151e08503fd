import { useState } from 'react'
import { useDateFilter } from '../filters/useDateFilter'

/** The days of a history as the server takes them, in the device's time and without a zone, and their picker. */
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
