import type { Movement, Page } from '@/account/wallet/answers'
import type { Wallet } from '@/account/wallet/Wallet'
import { Core } from '@/core/Core'
import type { PagedListOptions } from '@/core/lists/PagedList'
import { dateAdd } from '@/core/time/dateHelpers'
import { lastDayOf } from '@/core/time/serverTime'
import { TimeZone } from '@/core/time/TimeZone'

const pageSize = 20

/** The last 90 days, today as in the display time zone. */
export function recentDays() {
  const last = lastDayOf(TimeZone.formatDate(Date.now()))
  return { timeGe: `${dateAdd(last, -90)} 00:00:00`, timeLe: `${last} 23:59:59` }
}

/** A first page that is not full is the whole list. Every other list ends with an empty page. */
export const isShortList = (page: number, rows: unknown[]) =>
  (page === 1 && rows.length < pageSize) || undefined

export type MovementRequest = (wallet: Wallet, paging: { page: number; isQuiet: true }) => Promise<Page>

/** The pages of one of the wallet's histories. */
export const movementPages = (
  request: MovementRequest,
  isLast?: typeof isShortList,
): PagedListOptions<Movement> => ({
  async fetchPage(page) {
    const { wallet } = Core.Launcher.user
    if (!wallet) throw new Error('No wallet')
    const { data } = await request(wallet, { page, isQuiet: true })
    return { rows: data, isLast: isLast?.(page, data) }
  },
  // The movements of one order may share its id.
  keyOf: ({ id, type, money, currency, explain, createTime }) =>
    [id, type, money, currency, explain, createTime].join(),
})
