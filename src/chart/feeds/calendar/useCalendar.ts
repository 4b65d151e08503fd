import dayjs from 'dayjs'
import { useState } from 'react'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'

const dayText = 'YYYY-MM-DD'
const daysBack = 6

/** Days are those of the device's own clock, as "YYYY-MM-DD". */
export function useCalendar() {
  const { app } = Core.Launcher
  const today = dayjs()
  const [date, setDate] = useState(today.format(dayText))
  const [open, setOpen] = useState(false)
  const wanted = date.replaceAll('-', '')
  const day = useLoader(() => app.updateCalendar(wanted), wanted)

  const handleDateConfirm = (chosen: string) => {
    setOpen(false)
    setDate(chosen)
    if (chosen === date && day.hasFailed) day.load()
  }

  return {
    day,
    date,
    title: dayjs(date).format('MM-DD (dd)'),
    earliest: today.subtract(daysBack, 'day').format(dayText),
    latest: today.format(dayText),
    // The store holds the last day that loaded, which may not be the selected one.
    events: app.calendar.date === wanted ? app.calenderList : [],
    open,
    handleDateOpen: () => setOpen(true),
    handleDateConfirm,
    handleDateCencal: () => setOpen(false),
  }
}
