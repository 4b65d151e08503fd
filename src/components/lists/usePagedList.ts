import { useMemo } from 'react'
import { PagedList, type PagedListOptions } from '@/core/lists/PagedList'
import { useWhileShown } from '../useWhileShown'

/**
 * A paged list owned by a view: it loads when first shown and pauses while hidden. `filter` must cover
 * everything the request depends on; when it changes, a new empty list starts.
 */
export function usePagedList<Row>(options: PagedListOptions<Row>, filter = '') {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the filter stands for the options.
  const list = useMemo(() => new PagedList(options), [filter])
  useWhileShown(
    () => {
      list.open()
      return list.stop
    },
    { restartOn: list },
  )
  return list
}
