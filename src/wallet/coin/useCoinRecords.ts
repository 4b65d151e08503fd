/*
 * Feeds a `PagedList` from the wallet's history. Another wallet or coin gets a new list, and
 * `restartOn` then starts that one.
 */
import { useMemo } from 'react'
import type { Movement } from '@/account/wallet/answers'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { PagedList } from '@/core/lists/PagedList'
import { Store } from '@/core/Store'

/**
 * A page with fewer rows is taken for the last: 20 records end after 15 and 5, while 30 need a
 * third, empty page.
 */
const pageSize = 15

/**
 * A record without an id is told apart by its time.
 */
export const recordKey = ({ type, id, createTime }: Movement) => `${type} ${id ?? createTime}`

/** A coin's deposits and withdrawals, from the first page again whenever the screen comes to the front. */
export function useCoinRecords(coin: string) {
  const { wallet } = Core.Launcher.user
  const list = useMemo(() => {
    const fetchPage = async (page: number, isRetry: boolean) => {
      const query = { srcCurrency: coin, page, rows: pageSize }
      // Without a wallet the list is empty and ends at once.
      const rows = (await wallet?.getDepositWithdrawHistory(query, isRetry))?.data ?? []
      return { rows, isLast: rows.length < pageSize }
    }
    return new PagedList({ fetchPage, keyOf: recordKey })
  }, [wallet, coin])

  useWhileShown(
    () => {
      // Stopped when the screen goes behind another, so a failed load isn't repeated there.
      list.reload()
      return list.stop
    },
    { when: Store.login, restartOn: list },
  )
  return list
}
