/*
 * Loads the fund history for the chosen tab and days. The hook turns both into a query,
 * useHistoryPages asks fetchFunds for one page at a time, and fetchFunds checks the answer, gives
 * each record a key and drops the frozen ones.
 */
import { useState } from 'react'
import { api } from '@/core/net/api/api'
import type { EarnFundQuery } from '@/core/net/api/areas'
import { isFrozenEarnFund, TRANSACTION_TAB_ITEM_TYPE, tansactionTabItems } from '../../earnConstants'
import { useHistoryDays } from '../useHistoryDays'
import { useHistoryPages } from '../useHistoryPages'

async function fetchFunds(query: EarnFundQuery) {
  const {
    code,
    data,
    total,
    page = query.page,
    size = query.rows,
  } = await api.earn.fetchFundDetailPage(query)
  // Missing data is a failure, whereas an empty array is a valid answer that ends the list.
  if (code !== 200 || !data) throw new Error('invalid fundList.')
  // A record need not have an id.
  const funds = data.map((fund, index) => ({ ...fund, key: String(fund.id ?? `item_${page}_${index}`) }))
  // The server's total includes the hidden records.
  return {
    rows: funds.filter((fund) => !isFrozenEarnFund(fund)),
    isLast: !data.length || page * size >= total,
  }
}

export function useAssetsEarnTransactionFlatList() {
  const [tabIndex, setTabIndex] = useState(0)
  const { from, to, pickerProps, showCustomizeSelectDate } = useHistoryDays()
  const isTransaction = tansactionTabItems[tabIndex] === TRANSACTION_TAB_ITEM_TYPE.TRANSACTIONS

  // The page stays out of this object, because useHistoryPages restarts the list when the query's
  // JSON changes.
  const query = { timeGe: from, timeLe: to, type: isTransaction ? 'order' : 'transfer', rows: 10 }
  const list = useHistoryPages(query, {
    fetchPage: (page) => fetchFunds({ ...query, page }),
    keyOf: ({ key }) => key,
  })
  return { list, isTransaction, pickerProps, headerProps: { tabIndex, setTabIndex, showCustomizeSelectDate } }
}
