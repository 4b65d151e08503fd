import { useState } from 'react'
import type { DayRange } from '@/components/dates/DateRangeDialog'
import { useDatesType } from '@/components/dates/useDatesType'

const needShowDatesTypes = ['LastSevenDays', 'LastThirtyDays', 'LastNinetyDays'] as const

/** A list's date range. Until the user confirms one, it is the 90 days that end on the current day. */
export function useDateFilter(hideModal: () => void) {
  const { minDate, maxDate } = useDatesType().datesTypeTextPair.LastNinetyDays
  const [confirmed, setConfirmed] = useState<DayRange>()
  return {
    range: confirmed ?? { startDate: minDate, endDate: maxDate },
    pickerProps: {
      needShowDatesTypes,
      closeModal: hideModal,
      confirm(range: DayRange) {
        setConfirmed(range)
        hideModal()
      },
    },
  }
}
