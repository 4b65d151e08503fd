import dayjs from 'dayjs'
import { useState } from 'react'
import type { DailyProfit } from '@/account/DailyProfit'
import { DEFAULT_FORMAT_TEXT } from '@/core/time/dateHelpers'
import { serverDay } from '@/core/time/serverTime'

const monthOf = (date: string) => date.slice(0, 7)

/** The visible month and the day whose tooltip is open. A new period starts at its last month. */
export function useCalendar({ startDate, endDate }: DailyProfit) {
  const period = `${startDate} ${endDate}`
  const start = { period, month: monthOf(endDate ?? serverDay()) }
  const [chosen, setChosen] = useState<typeof start & { openDate?: string }>(start)
  const shown: typeof chosen = chosen.period === period ? chosen : start
  const { month, openDate } = shown

  const first = dayjs(`${month}-01`)
  const turn = (months: number) => setChosen({ period, month: first.add(months, 'month').format('YYYY-MM') })

  return {
    month,
    openDate,
    /** The cells before the first day; weeks begin on Sunday. */
    blanks: first.day(),
    dates: Array.from({ length: first.daysInMonth() }, (_, at) =>
      first.date(at + 1).format(DEFAULT_FORMAT_TEXT),
    ),
    hasPrevious: !startDate || monthOf(startDate) < month,
    hasNext: !endDate || monthOf(endDate) > month,
    showPrevious: () => turn(-1),
    showNext: () => turn(1),
    toggleDay: (date: string) => setChosen({ period, month, openDate: date === openDate ? undefined : date }),
  }
}
