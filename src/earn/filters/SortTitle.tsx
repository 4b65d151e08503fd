/*
 * Connects one column to a list's `Sort`: the item gives the id and the title, and presses go to
 * the sort's own handlers.
 */
import { useTranslation } from 'react-i18next'
import { SortItem } from '@/market/list/sorting/SortItem'
import type { Sort } from './useAscDescSort'

type Props = { item: { sortId: number; localizationKey: string }; sort: Sort }

/** The title of a column that can be sorted. */
export function SortTitle({ item, sort }: Props) {
  const { t } = useTranslation()
  // Until a first press `sortBy` is undefined; the 0 in its place matches no id in `sortItems`.
  return (
    <SortItem
      sortId={item.sortId}
      title={t(item.localizationKey)}
      sortBy={sort.sortBy ?? 0}
      ascDesc={sort.ascDesc}
      onSortItemPress={sort.sortItemPress}
      onSortButtonPress={sort.sortButtonPress}
    />
  )
}
