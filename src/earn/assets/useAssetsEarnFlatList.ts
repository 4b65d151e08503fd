/*
 * Turns the user's running orders into the rows of the holdings list in two remembered steps,
 * grouping and then sorting. A new sort reuses the groups, while new orders, another kind or other
 * days run both steps again.
 */
import { useMemo } from 'react'
import { Core } from '@/core/Core'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { navigator } from '@/navigation/route/navigator'
import { assetEarnSortItems, getAssetEarnSortKey } from '../Assets'
import { sortedBy } from '../filters/sortedBy'
import { useAscDescSort } from '../filters/useAscDescSort'
import { firstDay, useDateFilter } from '../filters/useDateFilter'
import { useEarnType } from '../filters/useEarnType'
import { groupOrders } from './groupOrders'

/** The holdings under the chosen kind, days and sort. Only from here can they be redeemed, so at first all days count. */
export function useAssetsEarnFlatList(hideModal: () => void) {
  const { earn } = Core.Launcher.user
  const { tabIndex, updateTabIndex } = useEarnType()
  const sort = useAscDescSort(assetEarnSortItems)
  const { range, pickerProps } = useDateFilter(hideModal, firstDay)
  // Taken apart so that the memo compares the two ends themselves: a new range object with the
  // same ends doesn't group again.
  const { startDate, endDate } = range
  const { sortBy, ascDesc } = sort
  const orders = earn?.earnOrderCurrentList

  // The empty fallback stays inside the memo, because as a dependency it would be a new array on
  // each render.
  const holdings = useMemo(
    () => groupOrders(orders ?? [], tabIndex, { startDate, endDate }),
    [orders, tabIndex, startDate, endDate],
  )
  const data = useMemo(
    () => sortedBy(holdings, getAssetEarnSortKey(sortBy), ascDesc),
    [holdings, sortBy, ascDesc],
  )

  return {
    loader: earn?.orders,
    data,
    tabIndex,
    updateTabIndex,
    sort,
    pickerProps,
    navigateToEarn: () => navigator.navigate('earnPage', { type: tabIndex }),
    orderPress: (order: EarnOrder) => navigator.navigate('assetsEarnDetailPage', { order }),
  }
}
