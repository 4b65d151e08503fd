/*
 * Holds the filters and the sort of the order history and loads the orders that fit. Tab, status,
 * coin and days form a query, whose pages useHistoryPages fetches through fetchOrders. The rows
 * then pass through the sort, so a new sort sends no request.
 */
import { useMemo, useState } from 'react'
import { api } from '@/core/net/api/api'
import type { EarnOrderQuery } from '@/core/net/api/areas'
import {
  ASSETS_EARN_HISTORY_STATUS_TYPE,
  ASSETS_ORDER_STATUS_TYPE,
  assetsEarnHistorySortItemValues,
  getAssetEarnHistorySortKey,
  type HistoryStatus,
} from '../../Assets'
import { sortedBy } from '../../filters/sortedBy'
import { useAscDescSort } from '../../filters/useAscDescSort'
import { useEarnType } from '../../filters/useEarnType'
import { useHistoryDays } from '../useHistoryDays'
import { useHistoryPages } from '../useHistoryPages'

const { SUBSCRIBING, SUBSCRIBED, REDEEMING, REDEEMED } = ASSETS_ORDER_STATUS_TYPE
/**
 * Each choice in the header covers two order statuses. The keys have to equal the HistoryStatus
 * values, which index this table.
 */
const statusLists = { SUBSCRIPTION: [SUBSCRIBING, SUBSCRIBED], REDEMPTION: [REDEEMING, REDEEMED] }

async function fetchOrders(query: EarnOrderQuery) {
  const {
    code,
    data,
    total,
    page = query.pageNum,
    rows = query.pageSize,
  } = await api.earn.fetchOrderHistoryPage(query)
  // With a total of 45 and 20 to a page, page 2 reaches 40 and is not the last, while page 3
  // reaches 60 and is.
  if (code !== 200 || !data) throw new Error('invalid orderHistoryList.')
  return { rows: data, isLast: !data.length || page * rows >= total }
}

/** The server filters and pages the orders; the sort is done here, over those that are loaded. */
export function useAssetsEarnHistoryFlatList() {
  const { tabIndex, updateTabIndex } = useEarnType()
  const [historyStatus, setHistoryStatus] = useState<HistoryStatus>(
    ASSETS_EARN_HISTORY_STATUS_TYPE.SUBSCRIPTION,
  )
  const [currency, setCurrency] = useState<string>()
  const { from, to, pickerProps, showCustomizeSelectDate } = useHistoryDays()
  const sort = useAscDescSort(assetsEarnHistorySortItemValues)

  // Without a coin the currency field is left out altogether, as spreading undefined adds nothing.
  // The page number is added for each fetch instead, since a change in this object restarts the
  // list.
  const query = {
    pageSize: 20,
    purchasedTimeGe: from,
    purchasedTimeLe: to,
    type: tabIndex,
    ...(currency && { currency }),
    statusList: statusLists[historyStatus],
  }
  const list = useHistoryPages(query, {
    fetchPage: (pageNum) => fetchOrders({ ...query, pageNum }),
    keyOf: ({ id }) => id,
  })
  const { rows } = list
  const { sortBy, ascDesc } = sort
  // A page that loads later is sorted in among the earlier rows, so its orders can turn up above
  // those already shown.
  const data = useMemo(
    () => sortedBy(rows, getAssetEarnHistorySortKey(sortBy), ascDesc),
    [rows, sortBy, ascDesc],
  )

  return {
    list,
    data,
    pickerProps,
    headerProps: {
      tabIndex,
      setTabIndex: updateTabIndex,
      historyStatus,
      setHistoryStatus,
      currency,
      onSelectCurrency: setCurrency,
      sort,
      showCustomizeSelectDate,
    },
  }
}
