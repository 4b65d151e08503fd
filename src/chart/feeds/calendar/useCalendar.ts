import dayjs from 'dayjs'
import { useCallback, useState } from 'react'
import { Core } from '@/core/Core'
import { useLoad } from '../useLoad'

const dayText = 'YYYY-MM-DD'
const daysBack = 6

/** Days are those of the device's own clock, as "YYYY-MM-DD". */
export function useCalendar() {
  const { app } = Core.Launcher
  const today = dayjs()
  const [date, setDate] = useState(today.format(dayText))
  const [open, setOpen] = useState(false)
  const day = date.replaceAll('-', '')
  const load = useLoad(useCallback(() => app.updateCalendar(day), [app, day]))

  const handleDateConfirm = (chosen: string) => {
    setOpen(false)
    setDate(chosen)
    if (chosen === date && load.state === 'failed') load.handleRetry()
  }

  return {
    ...load,
    date,
    title: dayjs(date).format('MM-DD (dd)'),
    earliest: today.subtract(daysBack, 'day').format(dayText),
    latest: today.format(dayText),
    // The store holds the last day that loaded, which may not be the selected one.
    events: app.calendar.date === day ? app.calenderList : [],
    open,
    handleDateOpen: () => setOpen(true),
    handleDateConfirm,
    handleDateCencal: () => setOpen(false),
  }
}
