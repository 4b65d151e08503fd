import { usePagedList } from '@/components/lists/usePagedList'
import { failureMessage } from '@/core/failureMessage'
import type { PagedListOptions } from '@/core/lists/PagedList'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'

/** The pages of a history. With another query the list starts anew, and an answer to the former one is dropped. */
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
