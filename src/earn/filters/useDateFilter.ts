import { useState } from 'react'
import type { DayRange } from '@/components/dates/DateRangeDialog'
import { type DatesRecord, useDatesType } from '@/components/dates/useDatesType'

const needShowDatesTypes = ['LastSevenDays', 'LastThirtyDays', 'LastNinetyDays'] as const

/** Before any order. */
export const firstDay = '1990-01-01'

/**
 * A list's date range. Until the user confirms one, it ends on the current day, and starts on the given day or 90 days ago.
 */
export function useDateFilter(hideModal: () => void, startDate?: string) {
  const { LastNinetyDays } = useDatesType().datesTypeTextPair
  const record: DatesRecord = startDate
    ? { ...LastNinetyDays, type: 'Customize', minDate: startDate }
    : LastNinetyDays
  const [confirmed, setConfirmed] = useState<DayRange>()
  return {
    range: confirmed ?? { startDate: record.minDate, endDate: record.maxDate },
    pickerProps: {
      needShowDatesTypes,
      record,
      closeModal: hideModal,
      confirm(range: DayRange) {
        setConfirmed(range)
        hideModal()
      },
    },
  }
}
