import dayjs from 'dayjs'
import type { Movement } from '@/account/wallet/answers'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { TimeZone } from '@/core/time/TimeZone'
import { coinDigits } from '@/core/trading/coinDigits'

export const MONEY_IN = 100
export const MONEY_OUT = 200

/** A record as the three columns of a history show it. */
export type HistoryLine = {
  time?: number | string
  title?: string
  subtitle?: string | number
  /** The server's code. Without one the record counts as done. */
  status?: number
  amount: string
  /** Its sign gives the amount's colour. */
  direction: number
  coin?: string
}

/** A record's time in the display time zone; "--" when it has none. */
export const timeText = (time: HistoryLine['time'], pattern?: string) =>
  time ? TimeZone.formatTime(dayjs(time).valueOf(), pattern) : '--'

/** The time and amount of a wallet movement. The amount is cut to its coin's decimals. */
export function movementColumns(row: Movement, money: Figure, countedIn = '') {
  const isIn = row.type === MONEY_IN
  return {
    time: row.finishTime || row.handleTime || row.createTime,
    amount: (isIn ? '+' : '-') + figure(decimalOf(money).abs(), { digits: coinDigits(countedIn) }),
    direction: Number(isIn) - Number(row.type === MONEY_OUT),
  }
}
