import { usePagedList } from '@/components/lists/usePagedList'
import type { PagedListOptions } from '@/core/lists/PagedList'
import { tellFailure } from '@/core/net/tellFailure'

/** The pages of a history. A new query restarts the list, and late responses to the old one are dropped. */
export function useHistoryPages<Row>(
  query: object,
  { fetchPage, keyOf }: Pick<PagedListOptions<Row>, 'fetchPage' | 'keyOf'>,
) {
  // Of a load that repeats, only the first failure is told.
  let isRepeat = false
  return usePagedList(
    {
      fetchPage(page, isRetry) {
        isRepeat = isRetry
        return fetchPage(page, isRetry)
      },
      keyOf,
      quietTime: 1000,
      onFailure: (failure) => !isRepeat && tellFailure(failure),
    },
    JSON.stringify(query),
  )
}
