import { usePagedList } from '@/components/lists/usePagedList'
import type { PagedListOptions } from '@/core/lists/PagedList'
import { failureMessage } from '@/core/net/failureMessage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'

/** The pages of a history. A new query restarts the list, and late responses to the old one are dropped. */
export const useHistoryPages = <Row>(
  query: object,
  options: Pick<PagedListOptions<Row>, 'fetchPage' | 'keyOf'>,
) =>
  usePagedList(
    {
      ...options,
      retries: false,
      quietTime: 1000,
      onFailure: (failure) => toastMsgShow(failureMessage(failure)),
    },
    JSON.stringify(query),
  )
