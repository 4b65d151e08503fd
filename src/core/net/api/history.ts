import { getTimeRange } from '@/core/time/getTimeRange'

/** The request window for the last `nearDay` days. Rejects, like a request, for an invalid page or window. */
export async function historyWindow(page: unknown, nearDay: number) {
  await checkPage(page)
  const range = getTimeRange({ nearDay })
  if (range.startTime === undefined) throw (range as Error).message
  return range
}

export async function checkPage(page: unknown) {
  if (typeof page !== 'number' || !(page > 0)) throw '當前頁碼格式不正確'
}
