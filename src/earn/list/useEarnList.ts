import { useMemo } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { AscDesc } from '@/core/lists/AscDesc'
import { navigator } from '@/navigation/route/navigator'
import type { EarnProduct } from '../EarnProduct'
import { getSortKey, getVaildTabIndexOrDefault, isVaildTabIndex, sortItems } from '../earnConstants'
import { sortedBy } from '../filters/sortedBy'
import { type Sort, useAscDescSort } from '../filters/useAscDescSort'
import { useProducts } from '../useProducts'

const highlights = 3

/** The tab is the route's `type`, so that other screens can choose it. */
export function useEarnList(type?: number) {
  const tabIndex = getVaildTabIndexOrDefault(type)
  const loader = useProducts()
  const products = loader.value
  const { sortBy, ascDesc, sortButtonPress } = useAscDescSort(sortItems)

  // The records tell how much of a bonus the user has left, which a subscription changes.
  useWhileShown(() => void loader.load())

  const ofTab = useMemo(
    () => products?.filter(({ type }) => Number(type) === tabIndex) ?? [],
    [products, tabIndex],
  )
  const data = useMemo(() => sortedBy(ofTab, getSortKey(sortBy), ascDesc), [ofTab, sortBy, ascDesc])

  // Unlike the other lists, the catalogue never goes back to the server's order.
  const toggleSort: Sort['sortItemPress'] = (sortId, direction) =>
    sortButtonPress(sortId, direction === AscDesc.ASC ? AscDesc.DESC : AscDesc.ASC)

  return {
    loader,
    tabIndex,
    headerItems: ofTab.slice(0, highlights),
    data,
    sort: { sortBy, ascDesc, sortItemPress: toggleSort, sortButtonPress },
    updateTabIndex(kind: number) {
      if (isVaildTabIndex(kind)) navigator.navigate('earnPage', { type: kind })
    },
    handleProduct: (product: EarnProduct) => navigator.navigate('earnDetail', { product }),
  }
}
