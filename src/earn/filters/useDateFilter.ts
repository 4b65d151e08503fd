import { useState } from 'react'
import type { DayRange } from '@/components/dates/DateRangeDialog'
import { useDatesType } from '@/components/dates/useDatesType'

const needShowDatesTypes = ['LastSevenDays', 'LastThirtyDays', 'LastNinetyDays'] as const

/** The days that a list covers. Until the user confirms a range, they are the 90 that end today, whenever that is. */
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
